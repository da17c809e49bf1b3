/*
 * Serves as the base for accompanying models: Init finds the material and the mesh, the owner's
 * colour calls are passed on to the material, and subclasses show or hide the mesh through
 * IsShown. Colour calls do nothing while IsPainted is false or no material is alive.
 */
namespace Qel.Client.App;

/// <summary>A stiff model that accompanies a unit and wears its colours.</summary>
public abstract class UnitObjectModel : UnitObjectBase
{
    private MeshRenderer? _mesh;
    private UnitMaterial? _material;

    /// <summary>
    /// Switches the renderer alone, so the object can go on running routines while hidden. Without
    /// a living mesh it reads false and ignores writes.
    /// </summary>
    protected bool IsShown
    {
        get => _mesh.IsAlive() && _mesh.Enabled;
        set
        {
            if (_mesh.IsAlive())
                _mesh.Enabled = value;
        }
    }

    /// <summary>It follows the unit's colours.</summary>
    protected virtual bool IsPainted => true;

    /// <summary>
    /// The model starts hidden; a subclass has to show it.
    /// </summary>
    public override void Init(BattleObjectBase owner)
    {
        (_material, _mesh) = (SceneObject.Get<UnitMaterial>(), SceneObject.GetBelow<MeshRenderer>());
        IsShown = false;
    }

    public override void ChangeMaterial(int colorid, bool transparent = false)
    {
        if (IsPainted && _material.IsAlive())
            _material.ChangeMaterial(colorid, transparent);
    }

    public override void ChangeTransparent(float value)
    {
        if (IsPainted && _material.IsAlive())
            _material.Color = _material.Color with { A = value };
    }

    public override void SetMaterialColor(Color color)
    {
        if (IsPainted && _material.IsAlive())
            _material.Color = color;
    }

    public override void SetMaterialAddColor(Color color)
    {
        if (IsPainted && _material.IsAlive())
            _material.AddColor = color;
    }
}
