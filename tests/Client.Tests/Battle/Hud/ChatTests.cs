/*
 * Checks which stamps appear as balloons on the HUD and how many a spectator may send. Received
 * stamps enter through SetStamp, UpdateBattle runs, and Balloons then reads the canvas. Tests for
 * watchers set the game's modes before Enter, so that the HUD starts with them.
 */
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class ChatTests : HudWorld
{
    private const int Stamp = 1006;

    private static ChatManager Chat => ChatManager.Instance;

    [Theory]
    [InlineData(PlayerType.PType_Visitor01, -1, true)]
    [InlineData(PlayerType.PType_Visitor01, 1000, true)]
    [InlineData(PlayerType.PType_Visitor01, 0, false)] // of a cycle that was shown long ago
    [InlineData(PlayerType.PType_Home01, -1, false)] // the own one was shown when it was sent
    public void Shows_a_stamp_of_another_player_in_its_cycle(PlayerType player, int cycle, bool isShown)
    {
        Enter();
        // Puts the battle some way past cycle 0, so that a stamp of that cycle is too old to show.
        for (var i = 0; i < 30; i++)
            HudFrame();

        Chat.SetStamp(player, Stamp, cycle);
        Chat.UpdateBattle();
        Assert.Equal(isShown, Balloons().Exists(balloon => balloon.StampId == Stamp));
    }

    [Fact]
    public void Who_wants_no_stamps_gets_none_after_a_restart_either()
    {
        Enter();
        Chat.ChatDialogManager.SetCheckBox(true);
        Chat.SetStamp(PlayerType.PType_Visitor01, Stamp);
        Chat.UpdateBattle();
        Assert.DoesNotContain(Balloons(), balloon => balloon.StampId == Stamp);
        // The 1 shows that the choice was stored, and a store that isn't dirty has no change left
        // to save, so a restart finds it.
        Assert.Equal((1, false), (Config.Store.GetInt("BattleChatMute"), Config.Store.Dirty));
    }

    [Fact]
    public void Spectators_have_so_many_stamps()
    {
        (Game.GameMode, Game.VsState) = (GAME_MODE.Watching, VS_STATE.Vs_Pvp);
        Enter();
        var sent = 0;
        Chat.SendEvent += () => sent++;
        Chat.PlayChatDialogToggle();
        var button = Chat.ChatDialogManager.SceneObject.GetBelow<ChatTextButton>(withInactive: true)!.SceneObject.GetBelow<OvButton>()!;
        // Five clicks more than allowed, so that it is the limit that ends the sending and not the
        // loop.
        for (var i = 0; i < Chat.MaxSendCount + 5; i++)
        {
            // The toggle would close an open dialog, so it is used just when a click has left the
            // dialog closed.
            if (!Chat.IsOpenDialog)
                Chat.PlayChatDialogToggle();
            button.Click();
        }

        Assert.Equal(Chat.MaxSendCount, sent);
        // SendCount holds what is left, not what was sent, so it ends at zero.
        Assert.Equal(0, Chat.SendCount);
    }

    [Theory]
    [InlineData(PlayerType.PType_Home01, true)]
    [InlineData(PlayerType.PType_Visitor01, false)]
    public void Watchers_see_stamps_on_the_side_of_their_sender(PlayerType player, bool isLeft)
    {
        (Game.GameMode, Game.VsState) = (GAME_MODE.Watching, VS_STATE.Vs_Pvp);
        Enter();
        Chat.SetStamp(player, Stamp);
        Chat.UpdateBattle();
        var balloon = Balloons().Single(balloon => balloon.StampId == Stamp);
        // In the canvas's own coordinates x = 0 is the middle, so the sign tells the side whatever
        // the balloon's parents are.
        var place = balloon.SceneObject.GetAbove<Canvas>()!.Rect.ToLocal(balloon.Transform.Position);
        Assert.Equal(isLeft, place.X < 0);
    }

    private static List<ChatLogContent> Balloons() =>
        Hud.GetCanvasLayer(BattleUiManager.CanvasLayer.GameLayer2).GetAllBelow<ChatLogContent>();
}
