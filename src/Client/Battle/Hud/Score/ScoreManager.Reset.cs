/*
 * Rebuilds the score from the towers that are left, instead of from the events that led there. The
 * counts come first, because the crowns, the first-break flag and the large score are set from
 * them. In watching mode, breaks that were missed are shown next, while the set of counted towers
 * still holds its state from before the jump. Only then is that set matched to the towers present,
 * and emblems still in flight are dropped.
 */
namespace Qel.Client.App.Sequence.Game.UI.Score;

/// <summary>Counts anew after the battle has jumped.</summary>
public sealed partial class ScoreManager
{
    public void ResetBattleObject()
    {
        var game = GameManager.Instance;
        // A side's score is what the other side has lost: with a maximum of 3 and 2 enemy towers
        // left, the player has 1.
        _enemyCount = game.TowerMax - game.GetMyTeamTowerCount();
        _playerCount = game.TowerMax - game.GetEnemyTeamTowerCount();
        Score.Set(_playerCount, _enemyCount);
        ResetMarks();
        // With any tower already broken, the next fall must not be announced as the first.
        _firstBreak.IsEnd = _playerCount > 0 || _enemyCount > 0;
        if (game.GameMode == GAME_MODE.Watching)
            ShowMissedBreaks();

        // A tower whose view is gone stays counted; one that stands again may fall again.
        _destroyTowerKeyList.RemoveWhere(key => game.TowerList.Exists(tower => IsOf(tower, key)));
        foreach (var tower in game.TowerList.Where(tower => !tower.IsStanding))
            _destroyTowerKeyList.Add((tower.Teamtype, tower.LaneId));
        foreach (var emblem in _towerDestroyList)
        {
            // These emblems belong to breaks from before the jump, and one left active would keep
            // `IsAnimation` true.
            emblem.Stop();
            emblem.IsShown = false;
        }
    }

    private static bool IsOf(TowerBase tower, (TeamType Team, int Lane) key) => (tower.Teamtype, tower.LaneId) == key;

    private void ResetMarks()
    {
        // Clears the crowns and the waiting clips first, so the calls below start from nothing. A
        // count of 2 queues both still clips and ends with two crowns, without replaying how they
        // were won.
        ScoreTower.Init(_mstModeRuleRecord.WinBreakTower);
        foreach (var (side, count) in new[] { (ScoreTower.State.Player, _playerCount), (ScoreTower.State.Enemy, _enemyCount) })
        {
            if (count > 0)
                ScoreTower.PlayWin01Animation(side, isSkip: true);
            if (count > 1)
                ScoreTower.PlayWin02Animation(side, isSkip: true);
        }

        var first = BattleLogicManager.Instance.FirstBreakTeam;
        if (first != TeamType.TType_Max)
            ScoreTower.SetFirstTower(first == MyTeam ? ScoreTower.State.Player : ScoreTower.State.Enemy);
    }

    /// <summary>Towers that fell while a live battle wasn't followed still get their explosion.</summary>
    private void ShowMissedBreaks()
    {
        var known = _destroyTowerKeyList.Count;
        for (var lane = 0; lane < GameManager.Instance.TowerMax; lane++)
        {
            ShowMissedBreak((TeamType.TType_Home, lane));
            ShowMissedBreak((TeamType.TType_Visitor, lane));
        }

        // However many breaks were missed, the large score plays once, with the final counts and
        // without a first-break star.
        if (_destroyTowerKeyList.Count > known)
            ScoreBg.Play(_playerCount, _enemyCount, false, false);
    }

    private void ShowMissedBreak((TeamType Team, int Lane) key)
    {
        // Missed means neither counted before nor present in the tower list, standing or not.
        if (_destroyTowerKeyList.Contains(key) || GameManager.Instance.TowerList.Exists(tower => IsOf(tower, key)))
            return;

        var isMine = key.Team == MyTeam;
        var places = isMine ? Ground.Instance.PlayerTowerPositionList : Ground.Instance.EnemyTowerPositionList;
        if (key.Lane >= places.Count)
            return;

        // The ring takes the colour of the side that scored, which is the one that did not own the
        // tower.
        ScoreBg.PlayCircle(isPlayer: !isMine, PlaceOnGround(places[key.Lane]));
        BattleEffectManager.Instance.CreateDestroyEffectTower(places[key.Lane], GameManager.Instance.GetColor(key.Team));
        _destroyTowerKeyList.Add(key);
    }
}
