using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>The way from the page into a battle. The page makes room for the matching screen, and comes back if nobody was found.</summary>
public sealed class TriArenaBattleSequence : QelBehaviour
{
    private const float Far = 460;

    private readonly TriArenaManager _page;
    private readonly TimelinePlayer _inDirector;
    private readonly TimelinePlayer _outDirector;
    private RoutineHandle? _entry;

    /// <param name="page">Whose battles these are.</param>
    /// <param name="above">What leaves the page over its upper edge.</param>
    /// <param name="left">And to the left.</param>
    /// <param name="right">And to the right.</param>
    /// <param name="below">And downwards.</param>
    public TriArenaBattleSequence(TriArenaManager page, Element above, Element left, Element right, params Element[] below)
    {
        (Element Part, Vector2 Way)[] parts =
        [
            (above, new(0, Far)), (left, new(-Far, 0)), (right, new(Far, 0)),
            .. below.Select(part => (part, new Vector2(0, -Far))),
        ];
        _page = page;
        _inDirector = Play(way => Motions.SlideIn(way.X, way.Y, 0.3f));
        _outDirector = Play(way => Motions.SlideOut(way.X, way.Y));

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

    /// <summary>One tap is enough, however many come.</summary>
    public void BattleStart()
    {
        if (SceneObject.IsActive && _entry is not { IsOver: false })
            _entry = StartRoutine(StartTriArenaBattle());
    }

    public void PlayTimeLineIn()
    {
        _outDirector.Stop();
        PlayTimeLine(_inDirector);
    }

    public void PlayTimeLineOut()
    {
        _inDirector.Stop();
        PlayTimeLine(_outDirector);
    }

    protected override void OnCreated()
    {
        _inDirector.SceneObject.SetParent(SceneObject);
        _outDirector.SceneObject.SetParent(SceneObject);
    }

    private static void PlayTimeLine(TimelinePlayer director)
    {
        director.Time = 0;
        director.Play();
    }

    private IEnumerator StartTriArenaBattle()
    {
        var isClear = false;
        yield return _page.ClearCompleteDay(result => isClear = result);
        if (!isClear)
            yield break;

        ProtocolCmdAppResponse? reply = null;
        yield return ProtocolHome.Instance.SendBattleEntry(BattleType.TriArena, answer => reply = answer);
        if (reply is not { ResCode: Success })
        {
            if (reply is not null)
                ModelessManager.ShowMessage(Message.GetErrorMessage(reply.ResCode) is { Length: > 0 } text ? text : reply.Message ?? "");
            _page.Init(); // the day may have been put away before
            yield break;
        }

        _page.NoteBattle();
        PlayTimeLineOut();
        HomeMatcihngManager.Instance.StartTriArena();
        yield return Wait.Until(() => HomeMatcihngManager.Instance.NowState == HomeMatcihngManager.State.None);
        _page.Init();
    }
}
