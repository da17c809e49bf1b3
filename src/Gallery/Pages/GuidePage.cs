/*
 * Shows a page with five numbered buttons of different sizes, placed mostly at the edges. The
 * panel keeps them in _stops, and Lead() hands the rectangle of one to TutorialManager. A click on
 * a button leads on to the next, in a ring. The skip action and skip button are global state, set
 * in OnStart() and taken back in OnDestroyed().
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>How beginners are led: one place stays free to be touched, and an arrow points at it.</summary>
internal static class GuidePage
{
    private static readonly (Anchor Place, float Width, float Height)[] _places =
    [
        (Anchor.MiddleCenter, 300, 120), (Anchor.MiddleRight, 200, 80), (Anchor.LowerRight, 110, 110),
        (Anchor.LowerLeft, 260, 90), (Anchor.UpperLeft, 200, 80),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return Toolkit.MakePage("Guide", new Tour { Stretch = 24 });
    }

    /// <summary>Each button leads to the next one.</summary>
    private sealed class Tour : Panel
    {
        private readonly OvButton[] _stops;

        public Tour()
        {
            // The remainder closes the ring: the button with i = 4 leads to (4 + 1) % 5 = 0.
            _stops = [.. _places.Select((stop, i) => new OvButton($"{i + 1}", ButtonLook.Sky, () => Lead((i + 1) % _places.Length))
            {
                Anchor = stop.Place, Width = stop.Width, Height = stop.Height,
            })];
            Children = _stops;
        }

        protected override void OnStart()
        {
            TutorialManager.SkipAction = static () => TutorialManager.DisableTouchBlock();
            TutorialManager.EnableSkipButton(true);
            Lead(0);
        }

        protected override void OnDestroyed()
        {
            // The guide may be gone before this panel, and then there is nothing to take back.
            if (!TutorialGuide.Exists)
                return;

            TutorialManager.SkipAction = null;
            TutorialManager.EnableSkipButton(false);
            TutorialManager.DisableTouchBlock(immediate: true);
        }

        private void Lead(int stop) => TutorialManager.EnableTouchBlock(_stops[stop].Rect);
    }
}
