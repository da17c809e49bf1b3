using System.Collections;
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Network;
using Qel.Engine;
using Qel.Shared.Protocol;

namespace Qel.Game;

/// <summary>
/// The game's name over the field. At the start the player logs in behind it, and the first battle begins by
/// itself; whoever comes back here begins the next one with the toadstool.
/// </summary>
public sealed class StartPicture : Canvas
{
    private const float Shortest = 0.7f;

    private static readonly Color _ink = Color.Rgb(0x3A2154);

    private static readonly (string Model, int Team, float X, float Z)[] _friends =
    [
        ("Unit_MoonRabbit", 0, -8.2f, -4.4f), ("Unit_StargazerCat", 0, -5.2f, -5), ("Unit_MushroomKnight", 0, 5.2f, -5),
        ("Unit_BabyDragon", 0, 8.2f, -4.4f), ("Unit_PumpkinBomber", 1, -10.2f, -2), ("Unit_FrogPrince", 1, 10.2f, -2),
    ];

    private static bool _isReady;

    private readonly OvButton _start;

    public StartPicture()
    {
        _start = new OvButton(() => SequenceManager.Instance.LoadGame()) { Width = 346, Height = 230, Y = -206, With = [new ClipPlayer { Clips = [Motions.Invite(12, 3)] }] };
        _start.SceneObject.Add(new Image(Art.Toadstool));
        var word = new Words("バトル") { Font = Fonts.Display, Y = 6, Wraps = false };
        word.SceneObject.SetParent(_start.SceneObject);
        _start.IsShown = _isReady;
        Children =
        [
            new Label("Zuv")
            {
                Font = new(Typefaces.Heading, 230) { Color = Color.Rgb(0xFFD34D), Outline = 30, OutlineColor = _ink, Shadow = new Vector2(0, -14), ShadowColor = _ink },
                Anchor = Anchor.MiddleCenter, Y = 150,
                With = [new ClipPlayer { Clips = [Motions.Pop(0.4f)] }],
            },
            _start,
        ];
        SceneObject.Add(new OvCanvasScaler());
    }

    /// <summary>Whoever comes back to the title logs in anew.</summary>
    public static IEnumerable<SceneObject> BuildTitle()
    {
        _isReady = false;
        return Build();
    }

    public static IEnumerable<SceneObject> Build()
    {
        NowLoading.WaitOpen = false;
        return
        [
            .. Field.Build(),
            .. _friends.Select(friend => Face(Field.Place(friend.Model, friend.Team, friend.X, friend.Z))),
            new StartPicture().SceneObject,
        ];
    }

    protected override void OnStart()
    {
        Audio.Bgm.Play(Audio.BgmConstants.bgm_title);
        if (!_isReady)
            StartRoutine(Begin());
    }

    /// <summary>They look at the player.</summary>
    private static SceneObject Face(SceneObject figure)
    {
        figure.Transform.LocalEulerAngles = new(0, 180, 0);
        figure.Transform.LocalScale = new(1.7f);
        return figure;
    }

    private static IEnumerator Begin()
    {
        var entry = DataManager.Instance.StartRoutine(Enter(DataManager.Instance));
        yield return Wait.Seconds(Shortest);
        yield return entry;
        _isReady = true;
        SequenceManager.Instance.LoadGame();
    }

    /// <summary>A new player gets an account, and all get what has changed since the last time.</summary>
    private static IEnumerator Enter(DataManager data)
    {
        yield return Wait.Until(() => NetworkManager.ServerUri is not null);
        NetworkManager.LoadIds();
        if (NetworkManager.AccountId.Length == 0)
        {
            var account = data.Send(() => new ProtocolCmdRegisterUserRequest());
            yield return account;
            if (account.Reply is { AccountId: { } id, Uuid: { } uuid, TransferId: { } transferId })
                NetworkManager.SaveIds(id, uuid, transferId);
        }

        yield return data.Login();
        yield return data.SendGetUserData();
        data.InitSettingId();
    }
}
