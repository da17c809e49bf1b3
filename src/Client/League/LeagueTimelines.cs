namespace Qel.Client.App;

/// <summary>The parts of the league's page come from the edges of the screen and go there, so that the stadium is free.</summary>
internal static class LeagueTimelines
{
    private const float Far = 420;
    private const float AtOnce = 0.01f;

    /// <summary>In the order of <see cref="LeagueManager.HomeTimeLineType"/>; the last one is the tower's.</summary>
    public static TimeLineManager Make(Element left, Element right, OvertakingTimeline overtaking, params Element[] below)
    {
        (Element Part, Vector2 Way)[] parts =
        [
            (left, new(-Far, 0)), (right, new(Far, 0)),
            .. below.Select(part => (part, new Vector2(0, -Far))),
        ];
        TimelinePlayer[] players =
        [
            Play(way => Motions.SlideIn(way.X, way.Y, 0.3f)), Play(way => Motions.SlideOut(way.X, way.Y)),
            Play(way => Motions.SlideOut(way.X, way.Y, AtOnce)), RankUpTimeline.Create(), overtaking.Make(),
        ];
        var set = new TimeLineManager { PlayableSequence = players };
        foreach (var player in players)
            player.SceneObject.SetParent(set.SceneObject);
        return set;

        TimelinePlayer Play(Func<Vector2, Clip> move) => new()
        {
            PlaysWhenActivated = false,
            Timeline = new()
            {
                Tracks = [.. parts.Select(each => new AnimationTrack
                {
                    Target = each.Part, Clips = [new AnimationClip(0, move(each.Way))],
                })],
            },
        };
    }
}
