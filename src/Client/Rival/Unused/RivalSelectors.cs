namespace Qel.Client.App;

/// <summary>Shows the one of four things that belongs to the player's arena.</summary>
public sealed class RivalSelectByArena(SceneObject king, SceneObject queen, SceneObject rook, SceneObject bishop) : QelBehaviour
{
    protected override void OnEnabled()
    {
        var arena = RivalManager.ArenaOrLowest;
        king.SetActive(arena == MstRivalGroupEnum.GROUP_KING);
        queen.SetActive(arena == MstRivalGroupEnum.GROUP_QUEEN);
        rook.SetActive(arena == MstRivalGroupEnum.GROUP_ROOK);
        bishop.SetActive(arena == MstRivalGroupEnum.GROUP_BISHOP);
    }
}

/// <summary>Shows the one of several things that belongs to the stadium of the player's league, by its number.</summary>
public sealed class RivalSelectByMastersLeague(params IReadOnlyList<SceneObject?> objects) : QelBehaviour
{
    protected override void OnEnabled()
    {
        var stadium = (int)RivalUtil.GetStadium(RivalManager.Exists ? RivalManager.Instance.UserMastersLeagueId : MstLeagueIdEnum.LEAGUE2);
        for (var i = 0; i < objects.Count; i++)
            objects[i].IfAlive()?.SetActive(i == Math.Clamp(stadium, 0, objects.Count));
    }
}
