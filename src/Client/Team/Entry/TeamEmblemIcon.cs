/*
 * Shows one emblem that passes its id to a callback when tapped. Init can be called again with
 * another emblem, and ShowSelect marks the chosen one by its background.
 */
namespace Qel.Client.App;

/// <summary>An emblem to choose.</summary>
public sealed class TeamEmblemIcon : QelElement
{
    private readonly Image _icon = new() { Stretch = 10, PreserveAspect = true, Enabled = false };
    private readonly Image _back = new(Art.Hollow) { IsTarget = true };

    public TeamEmblemIcon(Action<long> choose)
    {
        With = [_back, new OvButton(() => choose(EmblemId)) { Se = OvButton.SeType.Tap }];
        Children = [_icon];
    }

    public long EmblemId { get; private set; }

    public void Init(long emblemId)
    {
        EmblemId = emblemId;
        _icon.Enabled = false;
        // Pictures may arrive late: after Init(3) and Init(5), the picture for 3 finds EmblemId at
        // 5 and is dropped.
        SpriteManager.GetTeamEmblem(emblemId, picture =>
        {
            if (EmblemId == emblemId && _icon.IsAlive())
                _icon.Reveal(picture);
        });
    }

    public void ShowSelect(bool isChosen) => _back.Sprite = isChosen ? Art.HollowChosen : Art.Hollow;
}
