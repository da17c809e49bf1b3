namespace Qel.Client.App;

/// <summary>Lies over the hand while there is nothing to do but to look on.</summary>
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
}
