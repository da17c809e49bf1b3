namespace Qel.Shared.Master;

/// <summary>Up to two abilities triggered by deployment.</summary>
[MasterTable("mst_ability_deployeffect")]
public partial class MstAbilityDeployeffectRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public float Time { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability1 { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability2 { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}

/// <summary>Up to two abilities triggered by death.</summary>
[MasterTable("mst_ability_deadeffect")]
public partial class MstAbilityDeadeffectRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public float Time { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    public int Ability1 { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    public int Ability2 { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}

/// <summary>Known deploy-effect rows.</summary>
public enum MstAbilityDeployeffectEnum
{
    INVALID,
    AB_DEPLOYEFFECT_WALLSTRAW,
    AB_DEPLOYEFFECT_WALLSTRAW_R,
    AB_DEPLOYEFFECT_DEMON,
    AB_DEPLOYEFFECT_ODIN,
    AB_DEPLOYEFFECT_SIRENETTA,
    AB_DEPLOYEFFECT_MINONLEADER,
    AB_DEPLOYEFFECT_TRUMPET,
    AB_DEPLOYEFFECT_PIRATECAP,
    AB_DEPLOYEFFECT_JEANNE,
}

/// <summary>Known death-effect rows.</summary>
public enum MstAbilityDeadeffectEnum
{
    INVALID,
    AB_DEADEFFECT_CLOWNKING,
    AB_DEADEFFECT_GRYPHONMOM_EGG,
    AB_DEADEFFECT_HOUSEMOUSE,
    AB_DEADEFFECT_PANDORABOX,
    AB_DEADEFFECT_WALLSTRAW,
    AB_DEADEFFECT_CLOWNBALLOON,
    AB_DEADEFFECT_TROJANHORSE,
    AB_DEADEFFECT_SIKIDISDRAW,
    AB_DEADEFFECT_SIKIDISDRAW_R,
    AB_DEADEFFECT_CLOWNKING_R,
    AB_DEADEFFECT_GRYPHONMOM_EGG_R,
    AB_DEADEFFECT_WALLSTRAW_R,
    AB_DEADEFFECT_PANDORABOX_R,
    AB_DEADEFFECT_CLOWNKING_T,
    AB_DEADEFFECT_MOUSECAR,
    AB_DEADEFFECT_RUNNER,
}
