/*
 * Draws a small scene of its own, a card picture and its name over turning rays, with a camera
 * that renders into a target instead of the screen. ShowOn names the mesh of the stadium that is
 * to show it. Parade starts on enabling and reads the deck anew at each step, so a changed deck
 * appears without a call from outside.
 */
namespace Qel.Client.App;

/// <summary>What a stadium's monitor shows: the cards of the deck in work, one after another.</summary>
internal sealed class ArenaMonitor : Component
{
    private const int Width = 480;
    private const int Height = 270;
    private const float Seconds = 3.5f;

    public static readonly Color Ground = Color.Rgb(0x3F2A78);

    private readonly Terrain _terrain = new();
    private readonly Image _card = new() { Height = 236, Width = 236, Y = -14, IsShown = false };
    private readonly Image _rays = new(Art.Rays) { Width = 640, Height = 640, Color = Color.White with { A = 0.35f } };
    private readonly Label _name = new("")
    {
        Font = Fonts.Title, Anchor = Anchor.UpperCenter, Y = -8,
        Width = Width, Height = 44, Alignment = Anchor.MiddleCenter, Wraps = true,
    };
    /// <summary>
    /// Only counts up, and the remainder picks the card: with 8 cards, 9 gives the second. It isn't
    /// reset on enabling, so the parade goes on where it was.
    /// </summary>
    private int _index;

    public ArenaMonitor()
    {
        var camera = new Camera { IsOrthographic = true, LayerMask = 1 << StadiumTemplates.MonitorLayer, Background = Ground };
        var canvas = new Canvas { Mode = CanvasMode.Camera, Camera = camera, PlaneDistance = 10, Children = [_rays, _card, _name] };
        foreach (var part in new[] { camera.SceneObject, canvas.SceneObject })
            part.SetParent(SceneObject);
        SceneObject.Add(new RenderTarget { Width = Width, Height = Height, Cameras = [camera] });
        SceneObject.Add(_terrain);
        // Comes after camera and canvas are attached, as the camera sees this layer only; a part
        // added later needs the layer, too.
        SceneObject.SetLayerRecursively(StadiumTemplates.MonitorLayer);
    }

    public void ShowOn(Renderer screen) => _terrain.SetRenderer(screen);

    protected override void OnEnabled() => StartRoutine(Parade());

    /// <summary>
    /// Wrapped before the cast to keep the angle small: a time of 50 gives 400, thus 40 degrees.
    /// </summary>
    protected override void OnUpdate() => _rays.Transform.LocalEulerAngles = new(0, 0, (float)(Time.Now * 8 % 360));

    private IEnumerator Parade()
    {
        while (true)
        {
            var cards = ArenaDeck.Deck?.Cards;
            var next = cards is { Length: > 0 } ? cards[_index++ % cards.Length] : null;
            // An empty deck or unknown card leaves the last picture standing. The wait below
            // doesn't depend on the picture's arrival.
            if (MasterdataManager.Get<MstCardRecord>(next?.CardId ?? 0) is { } card)
                SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, picture => Present(card, picture));
            yield return Wait.Seconds(Seconds);
        }
    }

    private void Present(MstCardRecord card, Sprite picture)
    {
        // The picture comes by callback, perhaps after the monitor was destroyed.
        if (_card.IsAlive())
            (_card.Sprite, _card.IsShown, _name.Text) = (picture, true, card.Name ?? "");
    }
}
