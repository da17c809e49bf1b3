/*
 * Holds the two elements that mark the overtime: a red banner with the added seconds, and a red
 * glow over the map. Each builds its clip in the constructor, gets its content in Init and is
 * shown by Play for as long as the clip runs. Init has to come first, or the banner has no number
 * and the glow no map.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Announces the overtime: so many seconds more.</summary>
public sealed class SuddenDeathTime : QelElement
{
    private readonly Label _numText = new()
    {
        Font = Fonts.Display with { Size = 96, Outline = 9 }, Alignment = Anchor.MiddleCenter,
    };

    private readonly ClipPlayer _animation;

    public SuddenDeathTime()
    {
        Y = 60;
        Children =
        [
            new Row
            {
                Back = Art.BannerRed, Width = BannerMotions.BandWidth, Height = 130, Gap = 16, Pack = Align.Center, Align = Align.Center,
                Children = [new Image(Art.IconClock) { Width = 96, Height = 96 }, _numText],
            },
        ];
        _animation = SceneObject.Add(new ClipPlayer { PlaysWhenActivated = false, Clips = [BannerMotions.Pass(2.6f)] });
        IsShown = false;
    }

    /// <summary>
    /// 60 becomes "+60 SEC", with the unit at size 56 beside digits of 96.
    /// </summary>
    public void Init(int suddenDeathTime) =>
        _numText.Text = string.Create(CultureInfo.InvariantCulture, $"+{suddenDeathTime} <size=56>SEC</size>");

    public void Play() => GameManager.ShowWhilePlaying(_animation);
}

/// <summary>Lets the field glow red when the overtime begins.</summary>
public sealed class SuddenDeathTimeBg : QelElement
{
    private readonly Image _mapBg = new() { Stretch = 0 };
    private readonly ClipPlayer _animation;

    public SuddenDeathTimeBg()
    {
        Stretch = 0;
        Children = [_mapBg, new Image(Inks.Berry with { A = 0.45f }) { Stretch = 0 }];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [new Clip(Throb, 2.6f)],
        });
        IsShown = false;
    }

    public void Init(long stageMapId)
    {
        BattleUiManager.LoadMapSprite(stageMapId, sprite => _mapBg.Sprite = sprite);
        // Turns the map along with the tint, as both are children of this element.
        if (GameManager.Instance.MyTeam == TeamType.TType_Visitor)
            Transform.LocalEulerAngles = new Vector3(0, 0, 180);
    }

    public void Play() => GameManager.ShowWhilePlaying(_animation);

    private static void Throb(Pose pose, float t)
    {
        // Comes in over the first tenth of the clip, about 0.26 seconds, and goes out over the
        // last fifth, about 0.52.
        var presence = Ease.Within(t, 0, 0.1f) * (1 - Ease.Within(t, 0.8f, 1));
        // Six waves between 0.6 and 1 of the presence: full at t = 0, lowest at t = 1/12, full
        // again at 1/6.
        pose.Fade(presence * (0.8f + 0.2f * MathF.Cos(t * 6 * MathF.Tau)));
    }
}
