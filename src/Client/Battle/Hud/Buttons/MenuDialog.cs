using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>Shows who fights, with which cards. Its button leaves the battle, after a question.</summary>
public sealed class MenuDialog : DialogContents
{
    private readonly Row _player = new() { Gap = 14, Pack = Align.Center };
    private readonly Row _enemy = new() { Gap = 14, Pack = Align.Center };

    /// <summary>Shown in raids: whom both sides fight against.</summary>
    private readonly Image _character = new() { Width = 220, Height = 220, PreserveAspect = true };

    private readonly DrawCameraButton _drawCamera = new() { Anchor = Anchor.UpperRight, X = -56, Y = -26 };

    public MenuDialog(BATTLE_MODE battleMode)
    {
        (Width, Height) = (battleMode == BATTLE_MODE.Battle_2vs2 ? 1150 : 720, 500);
        Layout = new Column { Gap = 12, Padding = new Border(12, 52, 12, 100), Align = Align.Center, Children = [_player, _enemy, _character] };
        _character.IsShown = false;
        _drawCamera.SceneObject.SetParent(SceneObject);
    }

    public event Action? OnPushOkEvent;

    public void Init(GAME_MODE gameMode, BATTLE_MODE battleMode, BattleType battleType, bool isSupport)
    {
        // Only who plays draws.
        _drawCamera.IsShown = gameMode == GAME_MODE.Normal;
        var isRaid = battleType == BattleType.Toubatsu;
        for (var pair = 0; pair < (battleMode == BATTLE_MODE.Battle_2vs2 ? 2 : 1); pair++)
        {
            var (player, enemy) = SlotsOf(pair);
            Add(_player, gameMode, player, isPlayer: true);
            if (!isRaid)
                Add(_enemy, gameMode, enemy, isPlayer: false);
        }

        if (isRaid)
            ShowTarget();
    }

    /// <summary>The menu stays open behind the question.</summary>
    public override bool OnPushOk()
    {
        OnPushOkEvent?.Invoke();
        return false;
    }

    /// <summary>The local player comes first.</summary>
    private static (PlayerType Player, PlayerType Enemy) SlotsOf(int pair)
    {
        var game = GameManager.Instance;
        if (game.MyTeam == TeamType.TType_Visitor)
            return ((PlayerType)(pair + 2), (PlayerType)pair);

        var own = game.MyPlayerType == PlayerType.PType_Home01 ? pair : 1 - pair;
        return ((PlayerType)own, (PlayerType)(pair + 2));
    }

    private static void Add(Row row, GAME_MODE gameMode, PlayerType slot, bool isPlayer)
    {
        var plate = new MenuUserInfo(isPlayer, GameManager.Instance.BattleMode == BATTLE_MODE.Battle_2vs2 ? 0.44f : 0.52f);
        row.Add(plate);
        row.SceneObject.SetLayerRecursively(DialogManager.Layer);
        var mediator = ServerMediator.Current;
        plate.Init(
            gameMode, mediator.GetPlayerData(slot) ?? new() { DisplayData = new() }, mediator.GetCardList(slot),
            PlayerManager.Instance.GetUseCards(slot), mediator.GetTowerData(slot), mediator.GetSupportData(slot));
    }

    private void ShowTarget()
    {
        if (BattleMaster.Get<MstSubjugationDetailsRecord>(ServerMediator.Current.GetRaidDetailsId()) is not { } details
            || BattleMaster.Get<MstSubjugationRecord>(details.SubjugationId) is not { } raid
            || BattleMaster.Get<MstCardRecord>(raid.TargetUnitId) is not { } card)
        {
            return;
        }

        SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, sprite =>
        {
            if (!_character.IsAlive())
                return;

            _character.Sprite = sprite;
            _character.IsShown = true;
        });
    }
}
