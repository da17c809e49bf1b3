/*
 * Shows one battle rule as a large picture, a small one in the upper right corner and a caption,
 * which Init fills from a master record.
 */
namespace Qel.Client.App;

/// <summary>A special rule of the coming battle.</summary>
public sealed class RivalRuleIcon : QelElement
{
    private readonly Image _main = new() { Anchor = Anchor.UpperCenter, Width = 96, Height = 96, PreserveAspect = true };
    private readonly Image _sub = new() { Anchor = Anchor.UpperRight, Width = 40, Height = 40, PreserveAspect = true };
    private readonly Label _text = new()
    {
        Anchor = Anchor.LowerCenter, Width = 152, Height = 32,
        Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };

    public RivalRuleIcon()
    {
        (Width, Height) = (170, 132);
        Children = [_main, _sub, _text];
    }

    /// <summary>
    /// Filename2 feeds the large picture and Filename the small one. A picture without a sprite is
    /// switched off.
    /// </summary>
    public void Init(MstRivalRuleIconRecord record)
    {
        // The title goes first; Name stands in when it is null or empty.
        _text.Text = string.IsNullOrEmpty(record.TitleMessage) ? record.Name : record.TitleMessage;
        (_main.Sprite, _sub.Sprite) = (Find(record.Filename2), Find(record.Filename));
        (_main.Enabled, _sub.Enabled) = (_main.Sprite is not null, _sub.Sprite is not null);
    }

    /// <summary>
    /// Gives null while there is no SpriteManager, which leaves only the caption.
    /// </summary>
    private static Sprite? Find(string? name) => SpriteManager.Exists ? SpriteManager.Instance.GetRivalRuleIcon(name ?? "") : null;
}
