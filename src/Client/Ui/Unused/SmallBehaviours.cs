/// <summary>Keeps its object where another one stands in the world.</summary>
public sealed class FollowPosition : QelBehaviour
{
    public required Transform Trans { get; set; }

    protected override void OnUpdate() => Transform.Position = Trans.Position;
}

/// <summary>Switches objects off and on when it is created. One in both lists ends up on.</summary>
public sealed class InitializeObjectActivation : Component
{
    public IReadOnlyList<SceneObject> NonActive { get; init; } = [];

    public IReadOnlyList<SceneObject> Active { get; init; } = [];

    protected override void OnCreated()
    {
        foreach (var each in NonActive)
            each.SetActive(false);
        foreach (var each in Active)
            each.SetActive(true);
    }
}

/// <summary>A gauge of several pieces, which fill one after another.</summary>
public sealed class DivisionCircleController : Component
{
    public required IReadOnlyList<Image?> DivisionCircleImage { get; init; }

    /// <summary>From 0 to 1 over all pieces.</summary>
    public float FillAmount
    {
        get;
        set
        {
            field = value;
            Fill();
        }
    }

    public void UpdateFillAmount(float value) => FillAmount = value;

    protected override void OnAnimated() => Fill();

    private void Fill()
    {
        var left = FillAmount * DivisionCircleImage.Count;
        foreach (var piece in DivisionCircleImage)
        {
            if (!piece.IsAlive())
                continue;

            piece.FillAmount = Math.Clamp(left, 0, 1);
            left--;
        }
    }
}

/// <summary>Plays the tween beside it while it is on, and holds it while it is off; animations can switch it.</summary>
public sealed class TweenController : Component
{
    private bool _prevOn;

    public bool On { get; set; }

    /// <summary>Begins anew each time instead of going on.</summary>
    public bool ResetStart { get; init; }

    protected override void OnLateUpdate()
    {
        if (On == _prevOn || SceneObject.Get<TweenAnimation>() is not { } animation)
            return;

        _prevOn = On;
        if (!On)
            animation.Tween.Pause();
        else if (ResetStart)
            animation.Tween.Restart();
        else
            animation.Tween.Play();
    }
}
