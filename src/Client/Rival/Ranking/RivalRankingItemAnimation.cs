/*
 * Moves a row's body from 800 above to its resting place, after a wait that grows with its order.
 * StartAnimation works out the times and starts Animate, which first counts the wait down and then
 * moves the body frame by frame. IsPlaying compares the time moved with the whole length, so it is
 * true during the wait as well.
 */
namespace Qel.Client.App;

/// <summary>Lets a row fall into its place, later the higher it stands. The player's own row can flash then.</summary>
public sealed class RivalRankingItemAnimation(Element target, Animator? animPlayerEff) : QelBehaviour
{
    private const float MaxWaitTime = 0.6f;
    private const float AnimationTimeLength = 0.2f;
    private const float StartPositionY = 800;

    /// <summary>The flash is heard from the right, where the list is.</summary>
    private const float Side = 0.57f;

    /// <summary>
    /// Each position is worked out from this one, so repeated runs don't add up to a drift.
    /// </summary>
    private readonly Vector2 _tgtDefaultPos = target.Rect.AnchoredPosition;
    private float _animationTimeLen = AnimationTimeLength;
    /// <summary>
    /// Starts at the full length, so that nothing counts as playing before the first start.
    /// </summary>
    private float _currentAnimationTime = AnimationTimeLength;
    private float _currentWaitTime;

    public bool IsPlaying => _currentAnimationTime < _animationTimeLen;

    /// <summary>True where there is none.</summary>
    public bool IsEndPlayerEffectAnimation => !animPlayerEff.IsAlive() || !animPlayerEff.Enabled || animPlayerEff.NormalizedTime >= 1;

    public void Initialize()
    {
        (_currentAnimationTime, _animationTimeLen, _currentWaitTime) = (AnimationTimeLength, AnimationTimeLength, 0);
        Place(0);
        animPlayerEff.IfAlive()?.Play("loop", 0);
    }

    /// <summary>Out of sight.</summary>
    public void InitAnimation() => Place(StartPositionY);

    public void StartAnimation(int order, int max)
    {
        // An inactive object can't run the routine, so the row stays where it is.
        if (!SceneObject.IsActive)
            return;

        (_currentWaitTime, _animationTimeLen) = (AnimationTimeLength * order, AnimationTimeLength);
        // Order 5 of 10 waits 5 × 0.2 + 0.5³ × 0.6 = 1.075 seconds and falls for 0.2 + 0.2 × 1.075
        // = 0.415. Order 0 starts at once, and max isn't divided by.
        if (order > 0)
        {
            _currentWaitTime += MathF.Pow((float)order / max, 3) * MaxWaitTime; // the best places come last
            _animationTimeLen += 0.2f * _currentWaitTime;
        }

        _currentAnimationTime = 0;
        Place(StartPositionY);
        StartRoutine(Animate());
    }

    public void StartPlayerEffectAnimation()
    {
        if (!animPlayerEff.IsAlive())
            return;

        // The pan belongs to the shared sound player, so it is set back to the middle right after.
        Audio.Se.SetPan2d(Side);
        Audio.Se.Play(Audio.SeConstants.se_shine_02);
        Audio.Se.SetPan2d(0);
        animPlayerEff.Play("MyRank", 0);
    }

    private IEnumerator Animate()
    {
        // If Initialize is called meanwhile, it zeroes the wait and fills the time, so both loops
        // end and the body comes to rest.
        for (; _currentWaitTime > 0; _currentWaitTime -= Time.Delta)
            yield return null;
        while (IsPlaying)
        {
            _currentAnimationTime += Time.Delta;
            // The limit of 1 keeps a long last frame from carrying the body past its place.
            Place(StartPositionY * (1 - Ease.Out(Math.Min(1, _currentAnimationTime / _animationTimeLen))));
            yield return null;
        }

        Place(0);
    }

    private void Place(float above) => target.Rect.AnchoredPosition = _tgtDefaultPos + new Vector2(0, above);
}
