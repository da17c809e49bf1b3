using System.Runtime.CompilerServices;

namespace Qel.Client.App;

/// <summary>
/// Serves the models of battles: figures that have their clips played by what they do, and that wear the colours of
/// one side or another.
/// </summary>
public sealed class UnitTemplates : AssetManager.ILoadSelector
{
    public const string Path = "3D/UnitTemplate/";

    /// <summary>Figures that come by the dozen: all of a kind are drawn together.</summary>
    public const string InstancingPath = "3D/UnitTemplateInstancing/";

    /// <summary>The same for eyes that are near.</summary>
    public const string StudioPath = "3D/UnitStudio/";

    /// <summary>Name of the flat disc that stands for a shadow.</summary>
    public const string Shadow = "unit_Shadow_01";

    /// <summary>Carries all of a figure.</summary>
    private const string Pelvis = "C_Pelvis";

    /// <summary>The clip of an arrival. Who has none shares those that lie at this name.</summary>
    private const string Summon = "Summon";

    private const string TeamColor = "_TeamColor";

    private static readonly ConditionalWeakTable<BakedModel, BakedAnimationContainer> _baked = [];

    /// <summary>The own side, the other one, and bosses that belong to nobody.</summary>
    private static readonly Material[] _teams = [Paint(0x388CFF), Paint(0xFF4F5E), Paint(0x9B5CE0)];

    /// <summary>Where models are that stand on a field by the dozen: small soldiers, and the upper parts of towers and cannons.</summary>
    public static string CrowdedFolder => Device.DrawsInstances ? InstancingPath : Path;

    /// <summary>Where a unit's model is.</summary>
    public static string FolderOf(MstUnitRecord unit) => unit.InstancingModel == 1 ? CrowdedFolder : Path;

    /// <summary>For things in the colours of a side that aren't models of battles.</summary>
    public static Material ColorsOf(int colorid) => _teams[colorid];

    public static Color TeamColorOf(int colorid) => _teams[colorid].GetColor(TeamColor);

    /// <summary>The models themselves come from elsewhere.</summary>
    public IAssetLoader? Select<T>(IAssetAddress address) where T : class
    {
        if (typeof(T) == typeof(Model) || typeof(T) == typeof(BakedModel))
            return null;
        if (address.Path.StartsWith(InstancingPath, StringComparison.OrdinalIgnoreCase))
            return new TemplateLoader<BakedModel>(AssetManager.Instance.GetLoader<BakedModel>(address), Build);
        if (!IsFigure(address.Path))
            return null;

        return address.Path.Equals(Path + Shadow, StringComparison.OrdinalIgnoreCase)
            ? new ReadyLoader(new SceneTemplate(SimpleShadow.CreateTemplate))
            : new TemplateLoader<Model>(AssetManager.Instance.GetLoader<Model>(address), Build);
    }

    private static bool IsFigure(string path) =>
        path.StartsWith(Path, StringComparison.OrdinalIgnoreCase) || path.StartsWith(StudioPath, StringComparison.OrdinalIgnoreCase);

    internal static SceneObject Build(Model model)
    {
        var figure = model.Create(_teams[0]);
        var renderer = figure.GetBelow<Renderer>()!; // each model has one
        figure.Add(renderer is FigureRenderer moving
            ? new UnitMaterial { SkinList = [new SkinParameter(moving, _teams)] }
            : new UnitMaterial { MeshList = [new MeshParameter(renderer, _teams)] });
        if (figure.Get<ClipPlayer>() is var player && player.IsAlive())
            Animate(figure, player);
        if (figure.FindPath(Pelvis) is var pelvis && pelvis.IsAlive())
            pelvis.Add(new Leaning());
        return figure;
    }

    /// <summary>
    /// A baked figure has only the node that carries it, and one above that if it shares the clip of its arrival.
    /// </summary>
    internal static SceneObject Build(BakedModel model)
    {
        var pelvis = new SceneObject(Pelvis) { With = [new Leaning()] };
        var root = model.Clips.Any(clip => clip.Name == Summon) ? null : new SceneObject("Root") { Children = [pelvis] };
        var figure = new SceneObject(model.Mesh.Name) { Children = [root.IsAlive() ? root : pelvis] };
        var baked = figure.Add(new BakedAnimation(_baked.GetValue(model, Dress), pelvis.Transform));
        figure.Add(new UnitMaterial { SkinList = [new BakedParameter(baked, _teams)] });
        Animate(figure, figure.Add(new ClipPlayer { Clips = model.Clips }),
            root.IfAlive()?.Add(new ClipPlayer { Clips = Assets.Find<Clip[]>(InstancingPath + Summon) ?? [], PlaysWhenActivated = false }));
        return figure;
    }

    private static BakedAnimationContainer Dress(BakedModel model) =>
        new(model, new(_teams[0]) { Shader = _teams[0].Shader + InstancingMaterialReplaceHelper.Instancing });

    private static void Animate(SceneObject figure, ClipPlayer player, ClipPlayer? root = null) =>
        figure.Add(new UnitAnimation(player, figure.Add(new AnimationCallback())) { Root = root });

    private static Material Paint(uint color)
    {
        var material = new Material("Toon");
        material.Set(TeamColor, Color.Rgb(color));
        return material;
    }
}
