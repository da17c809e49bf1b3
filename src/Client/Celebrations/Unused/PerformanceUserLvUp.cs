/*
 * Builds a panel with the player's level and its stat blocks, and lets an animation decide how
 * long it lives. The constructor lays out blank labels and blocks and starts no data lookup, so
 * Init has to be called to fill them. From then on nobody needs to close it: OnUpdate destroys the
 * object once the animator has reached its last state.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Shows the player's new level with all that it means, and goes by itself.</summary>
public sealed class PerformanceUserLvUp : QelElement
{
    private const string End = "End";

    private readonly Label _level = MakeLevel(Inks.Gold);
    private readonly Label _levelSh = MakeLevel(Inks.Night with { A = 0.5f });
    private readonly Animator _anim;
    private readonly ProfileDialogUnitParam[] _unitParamList = ProfileDialogUnitParam.MakeAll();

    public PerformanceUserLvUp()
    {
        (Width, Height) = (1040, 470);
        _levelSh.Y -= 5;
        Children =
        [
            new Image(Art.Cloth) { Stretch = new Border(-24, -24, -24, -8) },
            new Panel { Anchor = Anchor.UpperCenter, Width = 600, Height = 110, Children = [_levelSh, _level] },
            new Row { Anchor = Anchor.LowerCenter, Height = 330, Gap = 16, Align = Align.Stretch, Children = _unitParamList },
        ];
        // The parts of "In" follow each other: 0.4 growing, 4 standing still and 0.25 shrinking,
        // 4.65 together. Only then does the transition reach End, which OnUpdate waits for.
        _anim = SceneObject.Add(new Animator
        {
            States = new()
            {
                Start = "In", Transitions = [Transition.After("In", End)],
                ["In"] = Motions.Grow(0.4f).Then(Motions.Still with { Length = 4 }).Then(Motions.Shrink(0.25f)), [End] = Motions.Hidden,
            },
        });
    }

    public void Init()
    {
        var level = UserDataSingleton.Instance.userData.Level;
        _level.Text = _levelSh.Text = $"{Words.Of("レベル")} {level.ToString(CultureInfo.InvariantCulture)}";
        // Zip stops at the shorter list, so a block without data isn't initialised.
        foreach (var (block, data) in _unitParamList.Zip(ProfileDialogUnitParam.GetParamContainerList(level)))
            block.Init(data);
    }

    protected override void OnUpdate()
    {
        if (_anim.State == End)
            SceneObject.Destroy();
    }

    private static Label MakeLevel(Color color) =>
        new() { Stretch = 0, Font = Fonts.Display with { Size = 78, Color = color }, Alignment = Anchor.MiddleCenter };
}
