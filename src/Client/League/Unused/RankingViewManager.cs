using Qel.Shared.Ranking;

namespace Qel.Client.App;

/// <summary>A slanted wheel of rows that turns behind a fixed one, the player's.</summary>
public sealed class RankingViewManager : QelElement
{
    /// <summary>So far from the middle the fixed row has its whole room.</summary>
    private const float RoomReach = 30;

    private readonly Panel _otherRankingGridRoot = new();
    private readonly Panel _playerRankingGridRoot = new();
    private readonly StateMachine<State> _stateMachine = new(State.Wait);
    private readonly List<Rect> _movable = [];
    private Rect? _fixedObject;
    private Action<SceneObject, int>? _contentInit;
    private float _scroll;
    private float _animationTime = 1;
    private int _startPos;
    private int _num;

    public RankingViewManager()
    {
        _stateMachine.RegisterRoutine(State.Init, Init);
        _stateMachine.RegisterRoutine(State.Animation, Animation);
        Children = [_otherRankingGridRoot, _playerRankingGridRoot];
    }

    /// <summary>The fixed row is there, still without a player.</summary>
    public event Action<SceneObject, RankingData?>? ContentsInit;

    public enum State
    {
        Wait,
        Init,
        Animation,
        Stable,
    }

    public required SceneTemplate OtherTemplate { get; init; }

    public required SceneTemplate PlayrTemplate { get; init; }

    /// <summary>Distance between the rows of the wheel.</summary>
    public float MovableObjectHeight { get; init; } = 80;

    /// <summary>Room around the fixed row.</summary>
    public float FixedObjectHeight { get; init; } = 80;

    /// <summary>How far the wheel leans for each unit of height.</summary>
    public float Tan { get; init; } = 1;

    /// <summary>Degrees by which its rows are turned.</summary>
    public float ContentsSlope { get; init; }

    /// <summary>Where the wheel comes to rest.</summary>
    public float ScrollStableNum { get; init; } = 50;

    /// <summary>Makes rows, further ones with every call.</summary>
    /// <param name="num">How many.</param>
    /// <param name="start">So far the wheel is turned at first.</param>
    /// <param name="contentInit">Fills a row by its number.</param>
    public void Init(int num, int start, Action<SceneObject, int> contentInit)
    {
        _contentInit = contentInit;
        Init(num, start);
    }

    public void Init(int num, int start)
    {
        (_num, _startPos) = (num, start);
        _stateMachine.Next(State.Init);
    }

    /// <summary>So many rows pass by until the wheel rests.</summary>
    public void UpdateRanking(int num, float animationTime)
    {
        (_animationTime, _scroll) = (animationTime, ScrollStableNum + num);
        _stateMachine.Next(State.Animation);
    }

    public IEnumerator CheckRanking()
    {
        yield return DataManager.Instance.SendGetLeagueData(OptionDialogRanking.GetCurrentSeasonId(), LeagueRankingType.Home);
    }

    protected override void OnUpdate() => _stateMachine.Update();

    private IEnumerator Init()
    {
        _scroll = ScrollStableNum + _startPos;
        for (var i = 0; i < _num; i++)
        {
            var row = Make(OtherTemplate, _otherRankingGridRoot);
            row.LocalEulerAngles = new(0, 0, ContentsSlope);
            _contentInit?.Invoke(row.SceneObject, i);
            _movable.Add(row);
        }

        if (_fixedObject is null)
        {
            _fixedObject = Make(PlayrTemplate, _playerRankingGridRoot);
            ContentsInit?.Invoke(_fixedObject.SceneObject, null);
            _contentInit?.Invoke(_fixedObject.SceneObject, 0);
        }

        Place();
        _stateMachine.Next(State.Stable);
        yield break;
    }

    private IEnumerator Animation()
    {
        _ = new Tween<float>(_scroll, ScrollStableNum, _animationTime, Turn) { Owner = this };
        _stateMachine.Next(State.Stable);
        yield break;
    }

    private static Rect Make(SceneTemplate template, Panel root) => (Rect)template.Create(root.SceneObject).Transform;

    private void Turn(float scroll)
    {
        _scroll = scroll;
        Place();
    }

    /// <summary>The rows follow each other without an end and give way to the fixed one.</summary>
    private void Place()
    {
        if (_fixedObject is null)
            return;

        _fixedObject.AnchoredPosition = default;
        for (var i = 0; i < _movable.Count; i++)
        {
            var turned = (-i - MathF.Max(0, _scroll)) % _movable.Count;
            var height = MovableObjectHeight * (turned + _movable.Count / 2f);
            height += FixedObjectHeight / 2 * Math.Clamp(height / RoomReach, -1, 1);
            _movable[i].AnchoredPosition = new(height * Tan, height);
        }
    }
}
