namespace Qel.Client.App;

/// <summary>What the guide says during a lesson. There is a balloon for each direction in which it can point.</summary>
public sealed partial class TutBalloonSS : QelElement
{
    private const string Pemble = "2D/Character/FaceBalloon/Cha_FaceBalloon01_z90001_Pemble";
    private const float OutSeconds = 1.5f;

    private readonly BalloonObj[] _balloon = [.. Enum.GetValues<DirectionType>().Select(direction => new BalloonObj(direction))];
    private DirectionType _directionType;
    private Func<Vector2>? _place;
    private Vector2 _offset;

    public TutBalloonSS()
    {
        (Width, Height) = (0, 0);
        Children = _balloon;
        SetDirectionType(0);
    }

    /// <summary>The corner of the balloon that points.</summary>
    public enum DirectionType
    {
        BottomR,
        BottomL,
        TopR,
        TopL,
    }

    private BalloonObj Current => _balloon[(int)_directionType];

    /// <summary>Has to come first: all other settings are for the balloon chosen here.</summary>
    public void SetDirectionType(int idx)
    {
        _directionType = (DirectionType)Math.Clamp(idx, 0, _balloon.Length - 1);
        foreach (var balloon in _balloon)
            balloon.IsShown = balloon == Current;
    }

    /// <param name="place">Asked in each frame, as the window may change its shape.</param>
    /// <param name="offset">From there to the balloon's tip.</param>
    public void SetPlace(Func<Vector2> place, Vector2 offset)
    {
        (_place, _offset) = (place, offset);
        StandThere();
    }

    public void SetActiveCardIcon(long id)
    {
        Current.CardIcon.IsShown = id != 0;
        if (id != 0)
            SetCardIcon(id);
    }

    public void SetCardIcon(long id)
    {
        if (MasterdataManager.Get<MstCardRecord>(id) is { } card)
            SpriteManager.GetCardIcon(card, Current.CardIcon.Reveal);
    }

    public void SetActivePemble(bool flag)
    {
        Current.Pemble.IsShown = flag;
        if (flag)
            SpriteManager.GetSprite(Pemble, Current.Pemble.Reveal);
    }

    public void SetBalloonType(bool flag)
    {
        Current.StrongBalloon.IsShown = flag;
        Current.NormalBalloon.IsShown = !flag;
        Current.Tail.Color = (flag ? Current.StrongBalloon : Current.NormalBalloon).Color;
    }

    public void SetText(string text) => Current.SetText(text);

    /// <summary>
    /// Ties it to an edge of the screen: 1 is the middle,
    /// 2 the right or upper edge, anything else the left or lower one.
    /// </summary>
    public void SetAnchor(int x, int y)
    {
        Rect.AnchorMin = Rect.AnchorMax = new(PartOf(x), PartOf(y));

        static float PartOf(int edge) => edge switch { 1 => 0.5f, 2 => 1, _ => 0 };
    }

    public void PlayIn(bool flag)
    {
        Current.Animator.Play("in01", 0);
        StartRoutine(Stay(flag ? "loop02" : "loop01"));
    }

    /// <summary>It goes by itself.</summary>
    public void PlayOut(bool flag)
    {
        StopAllRoutines();
        Current.Animator.Play(flag ? "out02" : "out01", 0);
        SceneObject.DestroyAfter(OutSeconds);
    }

    protected override void OnUpdate()
    {
        // It may still be fading when the battle is gone.
        if (GameManager.Exists)
            StandThere();
    }

    private void StandThere()
    {
        if (_place is not null)
            Transform.LocalPosition = new(_place() + _offset, 0);
    }

    private IEnumerator Stay(string loop)
    {
        var animator = Current.Animator;
        while (animator.NormalizedTime < 1)
            yield return null;
        animator.Play(loop);
    }
}
