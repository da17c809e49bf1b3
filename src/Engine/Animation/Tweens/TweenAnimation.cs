namespace Qel.Engine;

/// <summary>A motion that is sent forwards and backwards, such as that of a switch.</summary>
public sealed class TweenAnimation : Component
{
    private Rig? _rig;

    public required Clip Clip { get; init; }

    /// <summary>Begins by itself, forwards.</summary>
    public bool PlaysWhenActivated { get; init; }

    /// <summary>Plays, pauses and turns the motion. It is kept when it has arrived.</summary>
    public Tween<float> Tween => field ??= MakeTween();

    protected internal override void OnEnabled()
    {
        if (PlaysWhenActivated)
            Tween.Restart();
    }

    private Tween<float> MakeTween()
    {
        var tween = new Tween<float>(0, 1, Clip.Length, Show) { Owner = this, IsKept = true, Ease = Ease.Linear };
        tween.Pause();
        return tween;
    }

    private void Show(float progress)
    {
        _rig ??= new Rig(SceneObject);
        _rig.Mix(Clip, progress, share: 1);
        _rig.Apply();
    }
}
