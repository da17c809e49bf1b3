namespace Qel.Client.App;

/// <summary>
/// A label that is written in Japanese and read in the player's language, also after he has changed it. Texts with an id
/// come from <see cref="Message"/>.
/// </summary>
public sealed class Words : Label
{
    public Words(string japanese) : base(japanese)
    {
        var translation = new LocalizeText();
        SceneObject.Add(translation);
        translation.ForceConvert(); // its first frame may be drawn before it starts
    }

    /// <summary>The same for whatever takes a text, such as a button.</summary>
    public static string Of(string japanese) => LocalizeText.Convert(japanese, 0);
}
