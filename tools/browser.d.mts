/*
 * Types for finding a browser, undefined when there is none, and starting it.
 */
import type { Browser } from "playwright-core";

export function findBrowser(): string | undefined;
export function openBrowser(): Promise<Browser>;
