namespace Qel.Client.App;

/// <summary>Shows where a drawn line will strike.</summary>
public abstract class DrawLineEndBase
{
    /// <summary>What is seen; it is hidden while the line can't strike.</summary>
    protected SceneObject? LineEnd { get; set; }

    public virtual void CreateLineEndObject(MstDrawEnum did)
    {
        if (LineEnd.IsAlive())
            return;

        LineEnd = AssetManager.Instance.Instantiate(BattleEffect.Path + TemplateName);
        if (LineEnd.IsAlive())
            LineEnd.SetActive(false);
    }

    public void DestroyObject()
    {
        if (LineEnd.IsAlive())
            LineEnd.Destroy();
    }

    /// <summary>Once a frame, with the last piece of the line.</summary>
    public virtual void UpdateLineEndObject(bool canattack, Vector3 spos, Vector3 epos)
    {
        if (!LineEnd.IsAlive())
            return;

        LineEnd.SetActive(canattack);
        if (canattack)
            Place(LineEnd.Transform, spos, epos);
    }

    /// <summary>The draw is decided.</summary>
    public virtual void InitFixEffect() { }

    protected virtual string TemplateName => "be_cmn_DrawTop_Point_a";

    protected abstract void Place(Transform lineEnd, Vector3 spos, Vector3 epos);
}

/// <summary>A target on the ground.</summary>
public sealed class DrawLineEndPoint : DrawLineEndBase
{
    private const float Height = 0.02f;

    public override void InitFixEffect()
    {
        if (LineEnd.IsAlive() && LineEnd.FindPath("Glow/TargetMark_a") is var mark && mark.IsAlive())
            mark.SetActive(false);
    }

    protected override void Place(Transform lineEnd, Vector3 spos, Vector3 epos) => lineEnd.Position = epos + new Vector3(0, Height, 0);
}

/// <summary>An arrow along the last piece. At the end of a bow it shows its face to the viewer.</summary>
public sealed class DrawLineEndArrow : DrawLineEndBase
{
    public required DrawLineBase.LineKind LineKind { get; init; }

    protected override string TemplateName => "be_cmn_DrawTop_Arrow_a";

    protected override void Place(Transform lineEnd, Vector3 spos, Vector3 epos)
    {
        lineEnd.Position = epos;
        var facesViewer = LineKind == DrawLineBase.LineKind.Parabola && GameCamera.Exists;
        lineEnd.Rotation = Angles.Look(epos - spos, facesViewer ? GameCamera.Instance.Transform.Position - epos : Vector3.UnitY);
    }
}
