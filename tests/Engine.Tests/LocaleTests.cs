/*
 * Sets the language variables through SDL, opens the platform offscreen and checks which language
 * and region it reports, putting the environment back after each case.
 */
using SDL;

namespace Qel.Engine.Tests;

/// <summary>How the system's settings are read.</summary>
public sealed class LocaleTests : IDisposable
{
    private static readonly string[] _names = ["LANG", "LANGUAGE"];

    /// <summary>
    /// Read anew for each case, before the test changes anything. Null means the variable wasn't
    /// set, and `Dispose` then unsets it instead of leaving it empty.
    /// </summary>
    private readonly string?[] _before = [.. _names.Select(name => SDL3.SDL_getenv_unsafe(name))];

    public void Dispose()
    {
        Platform.Close();
        for (var i = 0; i < _names.Length; i++)
            _ = _before[i] is { } value ? SDL3.SDL_setenv_unsafe(_names[i], value, 1) : SDL3.SDL_unsetenv_unsafe(_names[i]);
    }

    [Theory]
    [InlineData("C", "", "en", "")]
    [InlineData("ja_JP.UTF-8", "", "ja", "JP")]
    [InlineData("de_AT.UTF-8", "ja:en", "de", "AT")]
    public void The_first_language_counts(string lang, string others, string language, string region)
    {
        _ = SDL3.SDL_setenv_unsafe("LANG", lang, 1);
        _ = SDL3.SDL_setenv_unsafe("LANGUAGE", others, 1);
        Assert.Null(Platform.Open("Test", offscreen: true));
        Assert.Equal((language, region), (Platform.Language, Platform.Region));
    }
}
