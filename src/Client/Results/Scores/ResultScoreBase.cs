namespace Qel.Client.App;

/// <summary>Tells after the main timeline what the points were for, and counts them up. A tap shows all at once.</summary>
public abstract class ResultScoreBase : QelElement
{
    private readonly ResultBoard _board = new();

    private protected ResultScoreBase()
    {
        Y = ResultBoard.Place;
        (Width, Height) = (ResultBoard.Wide, ResultBoard.Tall);
        Add(_board);
    }

    /// <summary>The player has hurried on.</summary>
    public bool IsSkip { get; private set; }

    private protected abstract PointAnimation Points { get; }

    /// <summary>What stands on the board, from left to right.</summary>
    private protected IReadOnlyList<Element> Parts
    {
        init
        {
            foreach (var part in value)
                _board.Add(part);
        }
    }

    /// <summary>Ends when everything is told.</summary>
    public IEnumerator Play()
    {
        var show = StartRoutine(Show());
        while (show is { IsOver: false })
        {
            if (Input.WasReleased)
            {
                IsSkip = true;
                show.Stop();
                Points.Skip();
                FinishMore();
                yield break;
            }

            yield return null;
        }
    }

    /// <summary>What follows the points.</summary>
    private protected virtual IEnumerator ShowMore()
    {
        yield break;
    }

    /// <summary>The same at its end.</summary>
    private protected virtual void FinishMore() { }

    /// <summary>Lets the timeline bring in this panel.</summary>
    private protected void Bind(TimelinePlayer director)
    {
        director.BindObject("Score_Active", SceneObject);
        director.BindObject("Score_Animator", _board.Animator);
    }

    /// <summary>Rows below each other, to the left of their total.</summary>
    private protected static Column Rows(IReadOnlyList<ResultPoint> points) =>
        new() { Width = 350, Pack = Align.Center, Children = points };

    private IEnumerator Show()
    {
        yield return Points.Play();
        yield return ShowMore();
    }
}
