using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Stands beside a label whose text is written in Japanese, and shows it in the player's language.
/// </summary>
public sealed class LocalizeText : Component
{
    private string _original = "";

    /// <summary>Which translation to take where the same Japanese has several.</summary>
    public int Index { get; init; }

    private TextElement Label =>
        SceneObject.Get<TextElement>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no text to translate.");

    /// <summary>The text in the player's language, or as it is where there is no translation.</summary>
    public static string Convert(string text, int index)
    {
        if (GameSetting.Lang != LanguageType.English)
            return JapaneseBlanks.Close(text);

        var words = MasterdataManager.Get<MstClientWordRecord>().FindByJp(text);
        return index >= 0 && index < words.Count ? words[index].En ?? text : text;
    }

    /// <summary>Translates again from the first text, after the language was changed.</summary>
    public void ForceConvert() => Label.Text = ConvertKeepOrigin(Label.Text, Index);

    /// <summary>Remembers the first text that it gets and translates that one from then on.</summary>
    public string ConvertKeepOrigin(string text, int index)
    {
        if (_original.Length == 0)
            _original = text;
        return Convert(_original, index);
    }

    protected override void OnStart() => ForceConvert();

    /// <summary>Translates the texts inside master data.</summary>
    public sealed class Localizer : IMasterdataLocalizer
    {
        public string? Convert(string? text)
        {
            if (GameSetting.Lang != LanguageType.English)
                return text is null ? null : JapaneseBlanks.Close(text);

            return MasterdataManager.Get<MstWordRecord>().FindByName(text) is [var word, ..] ? word.En ?? text : text;
        }
    }
}
