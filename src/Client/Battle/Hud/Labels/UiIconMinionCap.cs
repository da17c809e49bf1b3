/*
 * Plays one drop, hop and vanish over its owner. Init picks the flag and starts the clip; each
 * UpdateState then follows the owner and asks for removal when the clip has ended.
 */
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>A flag over a minion that has just begun to rush.</summary>
public sealed class UiIconMinionCap : UnitObjectBase
{
    private readonly ClipPlayer _anim;
    private readonly Image _icon = new() { Width = 44, Height = 44 };
    private CanvasLayer _canvasLayer;
    private bool _initFlag;

    public UiIconMinionCap()
    {
        Children = [_icon];
        _anim = new ClipPlayer { PlaysWhenActivated = false, Clips = [Motions.Drop(40).Then(Motions.Hop()).Then(Motions.Vanish())] };
        // The clip moves the icon, not this element, whose position UpdateState sets each time.
        _icon.SceneObject.Add(_anim);
        SceneObject.Add<AnimationSpeedCtrl>();
    }

    public void Init(int colorid, CanvasLayer layer)
    {
        _icon.Sprite = GetSprite(AtlasType.AtlasBattle01, $"Icon_MinionFlag01_{colorid + 1:00}");
        (_canvasLayer, _initFlag) = (layer, true);
        _anim.Play();
    }

    public override void UpdateState(BattleObjectBase owner)
    {
        // Before Init the clip isn't playing, which would count as ended and ask for removal at
        // once.
        if (!_initFlag)
            return;

        Transform.LocalPosition =
            new Vector3(BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(_canvasLayer, owner.GetScreenPosition3()), 0);
        RemoveRequest |= !_anim.IsPlaying;
    }
}
