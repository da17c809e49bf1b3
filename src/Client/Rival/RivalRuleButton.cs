/*
 * Shows a rule's icon with an info button over it. SetRule looks the rule up in master data and
 * keeps its title and text, which OnTap hands to a popup placed at this element's Rect.
 */
namespace Qel.Client.App;

/// <summary>The sign of a special rule. A tap explains it.</summary>
public sealed class RivalRuleButton : QelElement
{
    private readonly Image _image = new() { Stretch = 0, PreserveAspect = true };
    private readonly OvButton _button;
    private string _message = "";

    public RivalRuleButton()
    {
        (Width, Height) = (64, 64);
        _button = new OvButton(OnTap) { Stretch = 0, Se = OvButton.SeType.Info01, With = [new HitArea()] };
        Children = [_image, _button];
    }

    /// <summary>0 shows none.</summary>
    public void SetRule(long ruleId)
    {
        var rule = ruleId == 0 ? null : MasterdataManager.Get<MstRivalRuleIconRecord>(ruleId);
        _image.Enabled = rule is not null;
        if (rule is null)
            return;

        // A record without a file name asks for the icon of an empty name, so null isn't passed
        // on.
        _image.Sprite = SpriteManager.Instance.GetRivalRuleIcon(rule.Filename2 ?? "");
        _message = rule.TitleMessage + "\n" + rule.DetailMessage;
    }

    public void OnTap() => CommonPopupWindowManager.Instance.Create(() => new LeagueInfoDialogPopup(), Rect, popup => popup.Init(_message));
}
