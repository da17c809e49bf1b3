/*
 * Shows the MP bonus for a broken tower as a label that grows, floats and vanishes. Move starts
 * the routine Show, which builds the element, fills it from the mode's rules and places it. The
 * routine ends before the label is gone, so the callback needn't wait for the whole show.
 */
namespace Qel.Client.App;

/// <summary>The MP that a broken tower brings.</summary>
public sealed class TowerDestroyMp : Element
{
    private readonly Label _mp = new("") { Font = Fonts.Display, Alignment = Anchor.MiddleCenter, Width = 160, Height = 60 };

    public TowerDestroyMp()
    {
        Children = [_mp];
        With = [new ClipPlayer { Clips = [Motions.Grow(0.3f).Then(Motions.Float(10, 1)).Then(Motions.Vanish())] }];
    }

    /// <summary>
    /// Only positive amounts need a sign added: 3 gives "+3", 0 gives "0" and -2 gives "-2".
    /// </summary>
    public void Init(int towerDestroyMpBonus) => _mp.Text = towerDestroyMpBonus < 1 ? $"{towerDestroyMpBonus}" : $"+{towerDestroyMpBonus}";
}

public sealed class TowerDestroyMpManager : SingletonBehaviour<TowerDestroyMpManager>
{
    private const float Reading = 1.5f;
    private const float Life = 2;

    /// <summary>Shows the bonus over a place of the field, and then calls back.</summary>
    public void Move(Vector3 position, Action? callback) => GameManager.StartRoutine(this, Show(position), callback);

    private static IEnumerator Show(Vector3 position)
    {
        var layer = BattleUiManager.CanvasLayer.PlayerLayer3;
        var bonus = new TowerDestroyMp();
        bonus.SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(layer));
        // Without a rule record the bonus counts as 0, and the label still appears.
        bonus.Init((int)(GameManager.Instance.GetMstModeRuleRecord()?.MpAddBreakTower ?? 0));
        bonus.Rect.AnchoredPosition = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(layer, position);
        yield return new TimedWait(Reading);
        // The routine ends after 1.5 seconds; the label is left the remaining 0.5 to fade.
        bonus.SceneObject.DestroyAfter(Life - Reading);
    }
}
