/*
 * Builds the elements of the page and places them: the days at the left, the total rewards at the
 * right, and the event, the current challenge and the start button between them. The constructor
 * also hands the finished elements to the battle sequence, which runs as a part of the page.
 */
namespace Qel.Client.App;

public sealed partial class TriArenaManager
{
    private const float Safe = 28;
    private const float Above = HeaderManager.Height + 6;

    /// <summary>The middle, between the days and the ladder.</summary>
    private const float MiddleLeft = Safe + TriArenaBtnDay.Wide + 14;
    /// <summary>
    /// Measured from the right edge, so it is used with a minus sign.
    /// </summary>
    private const float MiddleRight = Safe + TriArenaTotalReward.Wide + 14;

    private readonly TriArenaDailyInfo _dailyInfo;
    private readonly TriArenaCurrentChallenge _curChallenge = new()
    {
        Anchor = Anchor.LowerLeft, X = MiddleLeft, Y = FooterManager.Height + 28,
    };
    private readonly TriArenaBattleStartBtn _btlStartBtn = new()
    {
        Anchor = Anchor.LowerRight, X = -MiddleRight, Y = FooterManager.Height - 6,
    };
    private readonly TriArenaTotalReward _totalReward = new(TriArenaTotalReward.OnPage)
    {
        Anchor = Anchor.UpperRight, X = -Safe, Y = -Above,
    };
    private readonly TriArenaTop _arenaTop;
    private readonly TriArenaBattleSequence _battleSeq;
    /// <summary>
    /// Spans the page and holds the flying star while a new win is shown.
    /// </summary>
    private readonly Panel _nullEffect = new() { Stretch = 0 };
    private readonly HitArea _touchBlock = new() { Stretch = 0 };

    public TriArenaManager()
    {
        // These are made in the constructor because they take methods of this page, which a field
        // initializer can't refer to. The battle sequence comes last, as it takes the others.
        _dailyInfo = new TriArenaDailyInfo(TryRetryBattle) { Anchor = Anchor.UpperLeft, X = Safe, Y = -Above };
        _arenaTop = new TriArenaTop(ShowEventInfoDialog) { Anchor = Anchor.UpperLeft, X = MiddleLeft, Y = -Above };
        _battleSeq = new TriArenaBattleSequence(this, _arenaTop, _dailyInfo, _totalReward, _curChallenge, _btlStartBtn);
        // Hidden until SetTouchBlock shows it, as while rewards are played.
        _touchBlock.IsShown = false;
        Body = new Panel
        {
            Stretch = 0,
            Children = [_curChallenge, _arenaTop, _dailyInfo, _totalReward, _btlStartBtn, _nullEffect, _touchBlock],
        };
    }

    protected override Element Body { get; }

    protected override IReadOnlyList<Component> Parts => [_battleSeq];
}
