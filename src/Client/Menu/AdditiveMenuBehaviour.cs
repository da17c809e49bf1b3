namespace Qel.Client.App;

/// <summary>Stands on the canvas of each page of home and tells the page when it comes and goes.</summary>
public sealed class AdditiveMenuBehaviour : QelBehaviour
{
    /// <summary>The page becomes the current one.</summary>
    public event Action? OnActivePage;

    public event Action? OnLeavePage;

    /// <summary>The footer's icon of the page was tapped while the page is shown.</summary>
    public event Action? OnFooterToggleAction;

    public Canvas Canvas => SceneObject.Get<Canvas>()!; // it stands on one

    /// <summary>The part of the page that slides.</summary>
    public required Element MovableObject { get; init; }

    /// <summary>Is there only while the page is.</summary>
    public IReadOnlyList<SceneObject> ManageActivation { get; init; } = [];

    /// <summary>Off keeps the player on the page until the page itself lets him go.</summary>
    public bool CanTransitionImmidiate { get; init; } = true;

    /// <summary>May refuse to be entered.</summary>
    public Func<bool>? CheckTransitionIn { get; set; }

    /// <summary>May refuse to be left.</summary>
    public Func<bool>? CheckTransitionOut { get; set; }

    public void SetActive(bool flag)
    {
        foreach (var part in ManageActivation)
            part.SetActive(flag);
    }

    public bool IsActive() => ManageActivation.Any(part => part.IsSelfActive);

    public Vector3 MovablePosition() => MovableObject.Transform.LocalPosition;

    public void MoveHorizontal(float x) => MovableObject.Transform.LocalPosition = MovablePosition() with { X = x };

    public void OnActive()
    {
        HomeMultiSceneManager.Instance.CanTransition = CanTransitionImmidiate;
        OnActivePage?.Invoke();
    }

    public void OnLeave() => OnLeavePage?.Invoke();

    public void OnFooterToggle() => OnFooterToggleAction?.Invoke();

    protected override void OnCreated() => MoveHorizontal(HomeMultiSceneManager.GetScreenWidth());

    protected override void OnStart() => HomeMultiSceneManager.Add(Canvas, this);
}
