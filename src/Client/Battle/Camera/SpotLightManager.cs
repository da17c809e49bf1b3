namespace Qel.Client.App;

/// <summary>While the player draws, the field darkens and the two nearest spotlights swing onto the drawing unit.</summary>
public sealed class SpotLightManager : SingletonBehaviour<SpotLightManager>
{
    private const string Clip = "Battle_Eff_DrawSpotLightBLK_";
    private const float Height = 420;

    /// <summary>Those that shine, the nearest first.</summary>
    private readonly List<LightLen> _lll = [];

    /// <summary>They hang above the picture.</summary>
    private readonly UiSpotLight[] _spotLights = [.. new float[] { -560, -190, 190, 560 }.Select(x => new UiSpotLight(new(x, Height)))];

    /// <summary>What the beams light up on the ground.</summary>
    private readonly Image _pool = new(Art.DangerGlow) { Name = "Pool", Width = 250, Height = 170, Color = Color.Rgb(0xFFF2C4, 0.35f) };

    private readonly ClipPlayer _blk = new()
    {
        PlaysWhenActivated = false,
        Clips =
        [
            Motions.FadeIn(0.25f) with { Name = Clip + "In" },
            Motions.Still with { Name = Clip + "Loop", Length = 1, Wrap = WrapMode.Loop },
            Motions.FadeOut(0.25f) with { Name = Clip + "Out" },
        ],
    };

    /// <summary>Lights up a place of the HUD, in its units from the middle.</summary>
    public void StartSpotLight(Vector2 pos)
    {
        if (!GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            return;

        _lll.Clear();
        _lll.AddRange(_spotLights
            .Select((light, index) => new LightLen(index, Vector2.Distance(light.GetScreenPos(), pos)))
            .OrderBy(light => light.Len)
            .Take(2));
        foreach (var light in _lll)
        {
            _spotLights[light.Index].SceneObject.SetActive(true);
            _spotLights[light.Index].On(pos);
        }

        _pool.Rect.AnchoredPosition = pos;
        _blk.SceneObject.SetActive(true);
        _blk.Stop();
        _blk.Play(Clip + "In");
        _blk.PlayQueued(Clip + "Loop");
    }

    public void EndSpotLight()
    {
        if (_lll.Count == 0)
            return;

        _lll.ForEach(light => _spotLights[light.Index].Off());
        _lll.Clear();
        _blk.Play(Clip + "Out");
    }

    /// <summary>All of it lies between the field and the HUD.</summary>
    protected override void OnStart()
    {
        var dark = new Image(Color.Rgb(0x1B1036, 0.17f)) { Name = "Darkness", Stretch = -100, With = [_blk], Children = [_pool] };
        dark.IsShown = false;
        var canvas = new Canvas
        {
            Name = "Spotlights",
            Mode = CanvasMode.Camera,
            Camera = BattleUiManager.Instance.UiCamera,
            SortingOrder = -1,
            With = [new CanvasScaler()],
            Children = [dark],
        };
        foreach (var light in _spotLights)
            light.SceneObject.SetParent(canvas.SceneObject);
        canvas.SceneObject.SetLayerRecursively(BattleUiManager.Instance.GetCanvas3D().Layer);
        Scenes.Place(AutoDestroy(canvas.SceneObject));
    }

    /// <summary>A spotlight by its number, and how far it is from what it shall light up.</summary>
    private readonly record struct LightLen(int Index, float Len);
}
