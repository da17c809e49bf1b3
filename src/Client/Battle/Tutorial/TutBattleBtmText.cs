/*
 * Shows a strip with a line of text and hides the hand for as long as it is enabled. Enabling and
 * disabling go through ShowHands, which changes only the opacity of the player's canvas layer.
 */
namespace Qel.Client.App;

/// <summary>Lies in the place of the hand while there is nothing to do but to look on.</summary>
internal sealed class TutBattleBtmText : Element
{
    public TutBattleBtmText()
    {
        (Anchor, Y) = (Anchor.LowerCenter, 20);
        (Width, Height) = (620, 60);
        Back = Art.HintStrip;
        Children = [new Words("よく みていてね") { Font = Fonts.Label, Stretch = 0, Alignment = Anchor.MiddleCenter }];
        SceneObject.Add(new Animator
        {
            States = new AnimatorStates { Start = "in01", ["in01"] = Motions.Pop(), ["out01"] = Motions.Vanish() },
        });
    }

    protected override void OnEnabled() => ShowHands(false);

    protected override void OnDisabled() => ShowHands(true);

    private static void ShowHands(bool value)
    {
        // When the battle's UI is already gone, there is no layer left to restore.
        if (BattleUiManager.Exists)
            BattleUiManager.Instance.CanvasLayers[(int)BattleUiManager.CanvasLayer.PlayerLayer3].Alpha = value ? 1 : 0;
    }
}
