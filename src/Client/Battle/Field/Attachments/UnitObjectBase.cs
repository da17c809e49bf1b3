namespace Qel.Client.App;

/// <summary>
/// Something that accompanies a unit or tower: a gauge, a marker, a shield. Its owner calls it through his whole life
/// and destroys its object at the end.
/// </summary>
public class UnitObjectBase : QelBehaviour
{
    /// <summary>It has done its work; the owner takes it away after this frame's update.</summary>
    public bool RemoveRequest { get; set; }

    /// <summary>What it shows on a canvas, in drawing order. It gets a rectangle for that.</summary>
    protected IReadOnlyList<Element> Children
    {
        init
        {
            SceneObject.Add(new Panel());
            foreach (var child in value)
                child.SceneObject.SetParent(SceneObject);
        }
    }

    protected Rect Rect => (Rect)Transform;

    /// <summary>Before it enters its owner's list.</summary>
    public virtual void Init(BattleObjectBase owner) { }

    /// <summary>The owner is shown for the first time.</summary>
    public virtual void StartState(BattleObjectBase owner) { }

    public virtual void EnterState(BattleObjectBase owner) { }

    /// <summary>Once a frame.</summary>
    public virtual void UpdateState(BattleObjectBase owner) { }

    /// <summary>Once a frame, when the owner knows his place on the HUD.</summary>
    public virtual void UpdateUiPosition(BattleObjectBase owner) { }

    /// <summary>The owner goes; afterwards this object is destroyed.</summary>
    public virtual void DestroyState(BattleObjectBase owner) { }

    public virtual void ChangeMaterial(int colorid, bool transparent = false) { }

    public virtual void ChangeTransparent(float value) { }

    public virtual void SetMaterialColor(Color color) { }

    public virtual void SetMaterialAddColor(Color color) { }

    /// <summary>The simulation has jumped.</summary>
    public virtual void ResetBattleObject() { }

    public virtual void ExitBattle() { }
}
