namespace Qel.Shared.Master;

/// <summary>Title that players earn and display.</summary>
[MasterTable("mst_achieve")]
public partial class MstAchieveRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    /// <summary>MstAchieveGroup row; 0 = on its own.</summary>
    public long Group { get; set; }
    /// <summary>MstAchieveLettercolor row.</summary>
    public int Lettercolor { get; set; }
    /// <summary>MstAchievePlate row.</summary>
    [LookUp(typeof(MstAchievePlateRecord))]
    public int Plate { get; set; }
    public int DisplayOrder { get; set; }
    /// <summary>Not 0: hidden until owned.</summary>
    public int SecretFlag { get; set; }
    public string? Memo { get; set; }
    /// <summary>Text offset on the plate.</summary>
    public int PositionX { get; set; }
    /// <summary>Text offset on the plate.</summary>
    public int PositionY { get; set; }
    /// <summary>Text angle in degrees.</summary>
    public int RotationZ { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
    /// <summary>How to earn it, for the reward popup.</summary>
    [Localized("Gettext", JsonPosition = 7)]
    public string? _gettext;
    /// <summary>How to earn it, for the title list.</summary>
    [Localized("Conditionstext", JsonPosition = 8)]
    public string? _conditionstext;
}

/// <summary>Ladder of titles.</summary>
[MasterTable("mst_achieve_group")]
public partial class MstAchieveGroupRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    /// <summary>Larger values come first.</summary>
    public int Priority { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

/// <summary>Picture behind a title.</summary>
[MasterTable("mst_achieve_plate")]
public partial class MstAchievePlateRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Picture name.</summary>
    public string? Image { get; set; }
    /// <summary>Number in the reward icon's name.</summary>
    public int Grade { get; set; }
}

[MasterTable("mst_achieve_lettercolor")]
public partial class MstAchieveLettercolorRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Font material name.</summary>
    public string? Image { get; set; }
}
