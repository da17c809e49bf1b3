namespace Qel.Client.App;

/// <summary>The stadium around the field. It loses its colours while the time stands still.</summary>
public sealed class FieldSide : Component
{
    /// <summary>Ends the names of shaders without colours.</summary>
    private const string Mono = "/Mono";

    private readonly List<(Material Material, string Shader)> _materials = [];
    private ColorType _colorType;

    public enum ColorType
    {
        Normal,
        Mono,
    }

    /// <summary>Moves the scenery, if it can move.</summary>
    public Animator? Animator { get; init; }

    public SceneObject? Field { get; init; }

    /// <summary>Seen only before the battle starts.</summary>
    public SceneObject? StartOn { get; init; }

    /// <summary>Hidden where the field stands on a real table.</summary>
    public SceneObject? ArOff { get; init; }

    public void SetActiveStartOn(bool value) => Show(StartOn, value);

    public void SetActiveArOff(bool value) => Show(ArOff, value);

    public void ApplyDrawCutInDefaultScale() => Play("Idle_lp");

    public void ApplyDrawCutInExecuteScale() => Play("DrawOff_lp");

    public void ChangeShaderColor(bool force) => Change(ColorType.Normal, force);

    public void ChangeShaderMono(bool force) => Change(ColorType.Mono, force);

    protected override void OnCreated()
    {
        foreach (var renderer in Field.IsAlive() ? Field.GetAllBelow<Renderer>(withInactive: true) : [])
            Remember(renderer);
        ChangeShaderColor(true);
    }

    private static void Show(SceneObject? part, bool value)
    {
        if (part.IsAlive())
            part.SetActive(value);
    }

    private void Play(string state)
    {
        if (Animator.IsAlive())
            Animator.Play(state);
    }

    private void Remember(Renderer renderer)
    {
        if (renderer.OwnMaterial is var material && material.IsAlive())
            _materials.Add((material, material.Shader));
    }

    private void Change(ColorType type, bool force)
    {
        if (_colorType == type && !force)
            return;

        _colorType = type;
        foreach (var (material, shader) in _materials)
            material.Shader = type == ColorType.Mono ? shader + Mono : shader;
    }
}
