/*
 * Checks the HUD for battles with watchers, replays and teams: which panels show, the prices of
 * played cards, the bet, the camera's panel and the replay's controls. Tests set the modes on Game
 * before Enter, because the HUD is set up from them there. Some press buttons directly with Click,
 * others feed pointer events at screen places to test how presses and camera gestures get along.
 * GameCamera.Enabled3DCamera is static and outlives a test, so tests that turn it on turn it off
 * before their last checks.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle.Hud;

/// <summary>What those see who don't play themselves, or not alone.</summary>
public sealed class WatchingTests : HudWorld
{
    private static ButtonManager Buttons => ButtonManager.Instance;

    [Theory]
    [InlineData(GAME_MODE.Normal, BATTLE_MODE.Battle_1vs1, 1, 0, 1)] // the own name is known
    [InlineData(GAME_MODE.Replay, BATTLE_MODE.Battle_1vs1, 2, 0, 2)]
    [InlineData(GAME_MODE.Watching, BATTLE_MODE.Battle_1vs1, 0, 2, 2)]
    [InlineData(GAME_MODE.Normal, BATTLE_MODE.Battle_2vs2, 2, 0, 2)]
    [InlineData(GAME_MODE.Watching, BATTLE_MODE.Battle_2vs2, 0, 4, 4)]
    public void Each_kind_of_battle_shows_its_players(GAME_MODE mode, BATTLE_MODE battle, int hands, int decks, int names)
    {
        Game.GameMode = mode;
        Game.BattleMode = battle;
        Game.VsState = VS_STATE.Vs_Pvp;
        Enter();

        Assert.Equal(hands, DeckManager.Instance.Hands.Count(IsSeen));
        Assert.Equal(decks, DeckManager.Instance.WatchedDecks.Count(IsSeen));
        // Each hand or watched deck has one gauge, so a watched battle of two against two shows 0
        // + 4.
        Assert.Equal(hands + decks, MpGaugeManager.Instance.Gauges.Count(IsSeen));
        var players = UserInfoManager.Instance;
        var (own, others) = (
            new[] { players.PlayerUserInfo1, players.PlayerUserInfo2 },
            new[] { players.EnemyUserInfo1, players.EnemyUserInfo2 });
        Assert.Equal(names, own.Concat(others).Count(IsSeen));
    }

    /// <summary>The second card is played while the first one's place is still empty.</summary>
    [Fact]
    public void Each_card_that_others_play_tells_its_price_once()
    {
        (Game.GameMode, Game.VsState) = (GAME_MODE.Watching, VS_STATE.Vs_Pvp);
        Enter();
        // Frame moves the battle without updating the HUD, so from here the deck gets its cards
        // from the test.
        while (!Frame())
        {
        }

        var deck = DeckManager.Instance.WatchedDecks[0];
        // The spread makes an array of its own, so emptying places below doesn't change the cards
        // of the battle.
        CardBase.Data[] hand = [.. Logic.GetCards(PlayerType.PType_Home01)];
        deck.SetCard(hand);
        foreach (var place in new[] { 0, 1 })
        {
            deck.AddUseCard(hand[place].MstCardEnum);
            // Stands for an empty place. The first one stays empty during the second round, so the
            // deck sees two gaps and must still match the new one to the second card.
            hand[place] = new(0, 0);
            // The same hand comes in repeatedly, as it does in each cycle until a new card is
            // dealt. The price must not appear again each time.
            for (var cycle = 0; cycle < 5; cycle++)
                deck.SetCard(hand);
        }

        Assert.Equal(2, deck.SceneObject.GetAllBelow<UiUnitMp>().Count);
    }

    [Fact]
    public void Spectators_can_bet_for_a_minute()
    {
        (Game.GameMode, Game.VsState) = (GAME_MODE.Watching, VS_STATE.Vs_Pvp);
        Enter();
        Buttons.Set(0.1f);
        Assert.Empty(TextsOf(Buttons.BetButton)); // the announcer still speaks

        Hud.PlayBattleStartVoiceTimer(isSkip: true);
        var shown = new List<string>();
        // The number is 60 less the full seconds gone: 0.4 gives 60, 59.2 gives 1 and 60.9 gives
        // 0. Going back to 3 at the end must not open the bet again.
        foreach (var time in new[] { 0.2f, 0.4f, 59.2f, 60.9f, 61, 3 })
        {
            Buttons.Set(time);
            shown.Add(string.Concat(TextsOf(Buttons.BetButton)));
        }

        Assert.Equal(["", "60", "1", "0", "0", "0"], shown); // closed for good
    }

    /// <summary>It would cover a tower.</summary>
    [Fact]
    public void The_cameras_panel_waits_for_its_button()
    {
        Game.GameMode = GAME_MODE.Replay;
        Game.VsState = VS_STATE.Vs_Pvp;
        GameCamera.Enabled3DCamera = true;
        Enter();
        var (panel, button) = (Buttons.DefaultButton.CameraDialog, Buttons.DefaultButton.CameraButton);
        // The first entry is the state before any press: the camera is enabled, yet the panel is
        // hidden. So the first press just opens the panel, and later ones switch both together.
        var shown = new List<(bool, bool)> { (IsSeen(panel), GameCamera.Enabled3DCamera) };
        for (var i = 0; i < 3; i++)
        {
            button.SceneObject.GetAllBelow<OvButton>().Single().Click();
            Step(40);
            shown.Add((IsSeen(panel), GameCamera.Enabled3DCamera));
        }

        // Reset ahead of the check, since a failed check would leave the method and carry the
        // setting into other tests.
        GameCamera.Enabled3DCamera = false;
        Assert.Equal([(false, true), (true, true), (false, false), (true, true)], shown);
    }

    /// <summary>The panel slides past the button meanwhile.</summary>
    [Fact]
    public void Two_quick_presses_of_the_cameras_button_leave_panel_and_camera_as_they_were()
    {
        Game.GameMode = GAME_MODE.Replay;
        Game.VsState = VS_STATE.Vs_Pvp;
        GameCamera.Enabled3DCamera = true;
        Enter();
        var panel = Buttons.DefaultButton.CameraDialog;
        var button = Buttons.DefaultButton.CameraButton.SceneObject.GetAllBelow<OvButton>().Single();
        // Opens the panel, so that the two presses below close it and open it again.
        button.Click();
        Step(40);
        var start = GameCamera.Instance.Camera.Transform.Position;
        // The place is kept from before the presses, as a finger would stay where it is while the
        // panel moves.
        var place = Hud.GetCamera().WorldToScreen(button.Transform.Position);
        var isFree = new List<bool>();
        foreach (var kind in new[] { InputKind.PointerDown, InputKind.PointerUp, InputKind.PointerDown, InputKind.PointerUp })
        {
            Input.Feed(new InputEvent(kind) { Position = new(place.X, place.Y) });
            // Much shorter than the 40 steps given to the panel elsewhere, so the second press
            // falls into its slide.
            Step(5);
            isFree.Add(GameCamera.Enabled3DCamera);
        }

        Step(40);
        GameCamera.Enabled3DCamera = false;
        // One entry for each pointer event: a press takes effect when the pointer goes up, so the
        // values change at the second and fourth.
        Assert.Equal([true, false, false, true], isFree);
        // An unmoved camera shows that the two presses weren't also taken as a double tap on the
        // field.
        Assert.Equal((true, start), (IsSeen(panel), GameCamera.Instance.Camera.Transform.Position));
    }

    [Fact]
    public void Two_quick_taps_move_the_camera_to_their_place_unless_they_press_a_button()
    {
        Game.GameMode = GAME_MODE.Replay;
        Game.VsState = VS_STATE.Vs_Pvp;
        GameCamera.Enabled3DCamera = true;
        Enter();
        Buttons.DefaultButton.CameraButton.SceneObject.GetAllBelow<OvButton>().Single().Click();
        Step(40);
        var speed = Buttons.ReplayButton.SceneObject.GetAllBelow<OvButton>()[^1];
        var start = GameCamera.Instance.Camera.Transform.Position;
        TapTwice(Hud.GetCamera().WorldToScreen(speed.Transform.Position));
        // Two taps take the speed from 1.0 over 2.0 to 4.0, so the text proves that both reached
        // the button while the camera stood still.
        Assert.Equal(("4.0", start), (speed.Text, GameCamera.Instance.Camera.Transform.Position));

        TapTwice(GameCamera.Instance.Camera.WorldToScreen(new(3, 0, 2)));
        var way = GameCamera.Instance.Camera.Transform.Position - start;
        GameCamera.Enabled3DCamera = false;
        // The camera moves by as much as the tapped place lies from the middle of the field.
        // Rounding allows for small differences, so 2.6 still counts as 3.
        Assert.Equal((3, 2), (MathF.Round(way.X), MathF.Round(way.Z)));

        static void TapTwice(Vector3 place)
        {
            foreach (var kind in new[] { InputKind.PointerDown, InputKind.PointerUp, InputKind.PointerDown, InputKind.PointerUp })
            {
                Input.Feed(new InputEvent(kind) { Position = new(place.X, place.Y) });
                // Lets each event be handled by itself, yet keeps the two taps close enough to
                // count as one gesture.
                Step(2);
            }
        }
    }

    [Fact]
    public void A_replay_stops_and_changes_its_speed()
    {
        Game.GameMode = GAME_MODE.Replay;
        Enter();
        // The pattern fits exactly two buttons. With any other number both become null and the
        // first click throws.
        var (stop, speed) = Buttons.ReplayButton.SceneObject.GetAllBelow<OvButton>() is [var first, var second] ? (first, second) : default;
        var speeds = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            speed.Click();
            speeds.Add($"{speed.Text} {Logic.UpdateSpeed}");
        }

        // The second number is the length of a cycle, 0.1 divided by the speed: 2.0 gives 0.05 and
        // 0.5 gives 0.2. The fourth click is back at the start.
        Assert.Equal(["2.0 0.05", "4.0 0.025", "0.5 0.2", "1.0 0.1"], speeds);

        // Leaves the speed at 2.0 before stopping, so that the reset has both a pause and a
        // changed speed to undo.
        speed.Click();
        stop.Click();
        var counter = Logic.TotalCounter;
        for (var i = 0; i < 60; i++)
            Frame();
        Assert.Equal(counter, Logic.TotalCounter);

        // At its end it goes on at the usual speed, and doesn't make up for the time that it stood.
        Buttons.ResetReplayButton();
        Frame();
        Assert.Equal((false, false, true), (Game.Pause, Buttons.IsSpeedChange, Logic.TotalCounter <= counter + 1));
    }

    private static bool IsSeen(Component panel) => panel.SceneObject.IsActive;
}
