namespace Qel.Client.App;

/// <summary>The sign of a special rule. A tap explains it.</summary>
public sealed class RivalRuleButton : QelElement
{
    private readonly Image _image = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly OvButton _button;
    private string _message = "";

    public RivalRuleButton(float size = 64)
    {
        (Width, Height) = (size, size);
        _button = new OvButton(OnTap) { Stretch = 0, Se = OvButton.SeType.Info01, With = [new HitArea()] };
        Children = [_image, _button];
    }

    /// <summary>What the rule is called; empty for none.</summary>
    public string Title { get; private set; } = "";

    /// <summary>0 for none.</summary>
    public void SetRule(long ruleId)
    {
        var rule = ruleId == 0 ? null : MasterdataManager.Get<MstRivalRuleIconRecord>(ruleId);
        // Most rules have a single picture, the large one.
        var picture = rule?.Filename.IsNullOrEmpty() == false ? rule.Filename : rule?.Filename2;
        _image.Sprite = picture is not null && SpriteManager.Exists ? SpriteManager.Instance.GetRivalRuleIcon(picture) : null;
        _image.Enabled = _image.Sprite is not null;
        _button.IsShown = rule is not null;
        (Title, _message) = (rule?.TitleMessage ?? "", $"{rule?.TitleMessage}\n{rule?.DetailMessage}");
    }

    public void OnTap() =>
        CommonPopupWindowManager.Instance.Create(() => new RivalItemBalloon(), _button.Rect, balloon => balloon.Open(_message));
}
