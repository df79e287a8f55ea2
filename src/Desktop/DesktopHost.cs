/*
 * Answers the engine's questions about the device through SDL; the language is worked out on the
 * first read of Locale and kept from then on.
 */
using System.Runtime.InteropServices;

namespace Tovel.Desktop;

/// <summary>The real clipboard, browser and language.</summary>
sealed unsafe class DesktopHost : DeviceHost
{
    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override string Locale => field ??= PreferredLocale() ?? base.Locale;

    public override bool Open(string link) => SDL_OpenURL(link);

    static string? PreferredLocale()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        string? language = count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0]->language) : null;
        string? country = count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0]->country) : null;
        // The names lie in the block that is freed here, so they are copied into strings first.
        SDL_free(locales);
        // "de" with "AT" gives "de-AT", and "de" alone stays "de"; a language that isn't two
        // letters long gives null, so that Locale falls back on the base class.
        return language is not { Length: 2 } ? null : country is null ? language : $"{language}-{country}";
    }
}
