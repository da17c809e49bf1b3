/*
 * Lists HUD pages for battles in other modes and makes them out of the ordinary HudPage battle.
 * Build() takes that page, sets how the battle is viewed and leaves a BattleBridge with a Staged
 * mediator in SequenceManager. Staged is a local battle that reports another battle mode, viewer
 * and set of player names. Where the game mode isn't Normal, an Audience component is added, which
 * sends stamps and sets the audience number while the battle runs.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>The HUD of battles that the player only watches, and of battles of two against two.</summary>
internal static class HudModesPage
{
    /// <summary>
    /// The pages are listed once, but each lambda stages a new battle when its page is built.
    /// </summary>
    public static IReadOnlyList<Page> All { get; } =
    [
        new("HudVisitor", () => Build(GAME_MODE.Normal, BATTLE_MODE.Battle_1vs1, PlayerType.PType_Visitor01)),
        new("HudReplay", () => Build(GAME_MODE.Replay, BATTLE_MODE.Battle_1vs1)),
        new("HudWatching", () => Build(GAME_MODE.Watching, BATTLE_MODE.Battle_1vs1)),
        new("HudHelping", () => Build(GAME_MODE.Watching, BATTLE_MODE.Battle_1vs1, isHelper: true)),
        new("HudDouble", () => Build(GAME_MODE.Normal, BATTLE_MODE.Battle_2vs2)),
        new("HudReplayDouble", () => Build(GAME_MODE.Replay, BATTLE_MODE.Battle_2vs2)),
        new("HudWatchingDouble", () => Build(GAME_MODE.Watching, BATTLE_MODE.Battle_2vs2)),
    ];

    private static IEnumerable<SceneObject> Build(
        GAME_MODE gameMode, BATTLE_MODE battleMode, PlayerType viewer = PlayerType.PType_Home01, bool isHelper = false)
    {
        // This runs at once, not lazily, so the toolkit has been started before the view setting
        // and the bridge below are set.
        var page = HudPage.Build();
        // Replays may be watched from anywhere.
        GameSetting.BattleView = gameMode == GAME_MODE.Replay ? GameSetting.BattleViewMode.Popup : GameSetting.BattleViewMode.Default;
        // The views differ; the battle itself is one against one.
        SequenceManager.Instance.SetTemporaryObject(new BattleBridge
        {
            ServerMediator = new Staged(battleMode, viewer) { GameMode = gameMode, IsHelper = isHelper },
        });
        return gameMode == GAME_MODE.Normal ? page : [.. page, new Audience(gameMode).SceneObject];
    }

    /// <summary>A battle against the computer that passes for one of another kind.</summary>
    private sealed class Staged : ServerMediatorLocal
    {
        /// <summary>
        /// Used for Normal battles only; see BattleStartEnd().
        /// </summary>
        private const float OpeningSeconds = 8;

        private static readonly string[] _names = ["アオイ", "Honey", "もりのクマ", "Luna"];

        private readonly PlayerType _viewer;
        /// <summary>
        /// TType_Max stands for no bet until BattleBet() stores a team.
        /// </summary>
        private TeamType _bet = TeamType.TType_Max;

        /// <summary>
        /// The fixed seed gives the base class the same random sequence each time. A battle of one
        /// against one passes as Masters, one of two against two as Room.
        /// </summary>
        public Staged(BATTLE_MODE battleMode, PlayerType viewer) : base(new Random(5)) => (VaState, _viewer, BattleMode, BattleType) =
            (VS_STATE.Vs_Pvp, viewer, battleMode, battleMode == BATTLE_MODE.Battle_1vs1 ? BattleType.Masters : BattleType.Room);

        /// <summary>The viewer has lent a card, and so he stays to the end.</summary>
        public bool IsHelper { get; init; }

        public override bool IsSupport() => IsHelper;

        /// <summary>Chooses the opponent only now, when the master data is there.</summary>
        public override IEnumerator GetVsInfo()
        {
            // Kept across Init() and put back after it, so that base.GetVsInfo() works with the
            // type the constructor chose, whatever Init() leaves there.
            var type = BattleType;
            yield return Init();
            BattleType = type;
            yield return base.GetVsInfo();
        }

        /// <summary>The others come late, so that the whole opening can be seen.</summary>
        public override IEnumerator BattleStartEnd()
        {
            // In the other modes the routine ends without waiting.
            if (GameMode == GAME_MODE.Normal)
                yield return new TimedWait(OpeningSeconds);
        }

        public override PlayerType GetPlayerType() => _viewer;

        /// <summary>
        /// Only icon and league come from the base data, with 0 where it has none. Name and level
        /// follow from the player's number, which must be from 0 to 3 to fit _names; number 2 gives
        /// もりのクマ at level 9.
        /// </summary>
        public override UserData? GetPlayerData(PlayerType player)
        {
            var data = base.GetPlayerData(player)?.DisplayData;
            return new()
            {
                DisplayData = new()
                {
                    UserName = _names[(int)player], IconId = data?.IconId ?? 0,
                    Level = 7 + (int)player, LeagueId = data?.LeagueId ?? 0,
                },
            };
        }

        /// <summary>
        /// Both players of a team get the cards of its first player.
        /// </summary>
        public override IReadOnlyList<CardData> GetCardList(PlayerType player) => base.GetCardList(FirstOf(player));

        public override TeamType BattleBetTeamType() => _bet;

        /// <summary>
        /// The bet is stored before accepted() is called, so a callback that asks
        /// BattleBetTeamType() already gets the new team.
        /// </summary>
        public override IEnumerator BattleBet(TeamType team, Action accepted)
        {
            yield return new TimedWait(0.3f);
            _bet = team;
            accepted();
        }

        private static PlayerType FirstOf(PlayerType player) =>
            GameManager.GetTeamType(player) == TeamType.TType_Home ? PlayerType.PType_Home01 : PlayerType.PType_Visitor01;
    }

    /// <summary>Comes and goes, and sends stamps. The players answer in turns.</summary>
    private sealed class Audience(GAME_MODE gameMode) : Component
    {
        private const float Breath = 1.5f;

        private static readonly int[] _stamps = [1, 1018, 2, 1019, 3, 1021, 4];

        private float _time;
        private int _next;

        protected override void OnUpdate()
        {
            // The time is added last in the condition, so it stands still outside a battle. It is
            // never reset; the limit grows instead: 1.5 seconds for the first round, 3 for the
            // second, 4.5 for the third.
            if (!GameSequence.Exists || !GameSequence.Instance.IsDuringaBattle || (_time += Time.Delta) < Breath * (_next + 1))
                return;

            // While watching, the number goes 12, 17, 22 and so on; in a replay it stays 0.
            ServerMediator.Instance.AudienceNum = (ushort)(gameMode == GAME_MODE.Watching ? 12 + 5 * _next : 0);
            // Even rounds belong to home, odd ones to the visitor. The player's stamp is one place
            // ahead of the audience's: in round 0 home sends 1018 and the audience 1, and in round
            // 1 the audience sends 1018.
            ChatManager.Instance.SetStamp(
                _next % 2 == 0 ? PlayerType.PType_Home01 : PlayerType.PType_Visitor01, _stamps[(_next + 1) % _stamps.Length]);
            // The round is counted up here, after the lines above have used it.
            ChatManager.Instance.SetAudienceStamp(TeamType.TType_Home, _stamps[_next++ % _stamps.Length]);
        }
    }
}
