/*
 * Types for building single modules into a folder, then opening a page on it.
 */
import type { Browser, Page } from "playwright-core";

export function buildAlone(input: Record<string, string>, out: string): Promise<void>;
export function openAlone(browser: Browser, out: string): Promise<Page>;
