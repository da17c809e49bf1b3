/*
 * Lays out the battle's menu: a row of plates for the player's side, and below it the enemies or,
 * in a raid, a picture of the target. SlotsOf gives the slots for each pair of players, and Plate
 * fills a MenuUserInfo from the data of the server, the masterdata and the cards played. All of it
 * is read once, in the constructor, so an open menu doesn't follow the battle. The Ok button only
 * raises OnPushOkEvent; the owner asks the question.
 */
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>Shows who fights, with which cards. Its button leaves the battle, after a question.</summary>
public sealed class MenuDialog : DialogContents
{
    private readonly GAME_MODE _gameMode;
    private readonly bool _isDouble;

    /// <param name="gameMode">Whether the player fights.</param>
    /// <param name="battleMode">How many fight.</param>
    /// <param name="battleType">And for what.</param>
    /// <param name="note">Stands above the buttons.</param>
    public MenuDialog(GAME_MODE gameMode, BATTLE_MODE battleMode, BattleType battleType, string note = "")
    {
        (_gameMode, _isDouble) = (gameMode, battleMode == BATTLE_MODE.Battle_2vs2);
        // Both fields must be set by now, because Plate reads them while the layout is being
        // built.
        var pairs = Enumerable.Range(0, _isDouble ? 2 : 1).Select(SlotsOf).ToArray();
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons with { Top = 100 }, Gap = 8, Align = Align.Center,
            Children =
            [
                new Row { Gap = 16, Children = [.. pairs.Select(pair => Plate(pair.Player, isPlayer: true))] },
                battleType == BattleType.Toubatsu
                    ? Target()
                    : new Row { Gap = 16, Children = [.. pairs.Select(pair => Plate(pair.Enemy, isPlayer: false))] },
                new Label(note) { Font = Fonts.Caption, IsShown = note.Length > 0 },
            ],
        };
        // Only who plays draws.
        if (gameMode == GAME_MODE.Normal)
            Add(new DrawCameraButton { Anchor = Anchor.UpperRight, X = -56, Y = -26 });
    }

    /// <summary>
    /// Without a handler the Ok button does nothing, and the menu stays.
    /// </summary>
    public event Action? OnPushOkEvent;

    /// <summary>The menu stays open behind the question.</summary>
    public override bool OnPushOk()
    {
        OnPushOkEvent?.Invoke();
        return false;
    }

    /// <summary>The local player comes first.</summary>
    private static (PlayerType Player, PlayerType Enemy) SlotsOf(int pair)
    {
        // Slots 0 and 1 are the home team, 2 and 3 the visitors. For the second home player, pair
        // 0 gives (1, 2) and pair 1 gives (0, 3), so their own plate stands on the left.
        var game = GameManager.Instance;
        if (game.MyTeam == TeamType.TType_Visitor)
            return ((PlayerType)(pair + 2), (PlayerType)pair);

        var own = game.MyPlayerType == PlayerType.PType_Home01 ? pair : 1 - pair;
        return ((PlayerType)own, (PlayerType)(pair + 2));
    }

    private MenuUserInfo Plate(PlayerType slot, bool isPlayer)
    {
        // In a battle of four, two plates share a row, so their cards are smaller.
        var plate = new MenuUserInfo(isPlayer, _isDouble ? 0.44f : 0.52f);
        var mediator = ServerMediator.Current;
        // A slot without player data gets an empty user, and its plate shows 0pt instead of
        // failing.
        plate.Init(
            _gameMode, mediator.GetPlayerData(slot) ?? new() { DisplayData = new() }, mediator.GetCardList(slot),
            PlayerManager.Instance.GetUseCards(slot), mediator.GetTowerData(slot), mediator.GetSupportData(slot));
        return plate;
    }

    /// <summary>Whom both sides of a raid fight against.</summary>
    private static Image Target()
    {
        // Disabled until the picture arrives through Reveal. The way there leads from the raid's
        // details to the raid and on to its card; if one record is missing, the place stays empty
        // but keeps its size.
        var target = new Image { Width = 220, Height = 220, PreserveAspect = true, Enabled = false };
        if (MasterdataManager.Get<MstSubjugationDetailsRecord>(ServerMediator.Current.GetRaidDetailsId()) is { } details
            && MasterdataManager.Get<MstSubjugationRecord>(details.SubjugationId) is { } raid
            && MasterdataManager.Get<MstCardRecord>(raid.TargetUnitId) is { } card)
        {
            SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, target.Reveal);
        }

        return target;
    }
}
