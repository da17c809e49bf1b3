/*
 * Collects the template paths of cards, units, towers and cannons from master records and loads
 * those of a card or tower in one batch. The GetTemplateName methods add to a list of the
 * caller's, so the paths of several ids can be merged.
 */
namespace Qel.Client.App;

/// <summary>Which templates cards and towers need, to have them there before they are asked for.</summary>
public static partial class UnitCreateManager
{
    /// <summary>
    /// No iterator itself: the paths are gathered and handed to the BatchLoader at the call, before
    /// the returned enumerator is first advanced.
    /// </summary>
    public static IEnumerator PreLoad(MstCardEnum id)
    {
        var list = new List<string>();
        GetTemplateNameFromCard(id, list);
        return Load(list);
    }

    public static IEnumerator PreLoad(MstTowerEnum id)
    {
        var list = new List<string>();
        GetTemplateNameFromTower(id, list);
        return Load(list);
    }

    public static void GetTemplateNameFromCard(MstCardEnum id, ICollection<string> list)
    {
        foreach (var unit in UnitsOf(id))
            GetTemplateNameFromUnit(unit, list);
    }

    public static void GetTemplateNameFromUnit(MstUnitEnum id, ICollection<string> list)
    {
        if (MasterdataManager.Get<MstUnitRecord>((int)id) is not { } record)
            return;

        // CLOWNSTAGE needs a second template besides, which is taken from the default folder, not
        // from FolderOf.
        AddPath(list, record.ModelName, UnitTemplates.FolderOf(record));
        if (id == MstUnitEnum.CLOWNSTAGE)
            AddPath(list, record.ModelName + SecondPart);
    }

    public static void GetTemplateNameFromTower(MstTowerEnum id, ICollection<string> list)
    {
        if (MasterdataManager.Get<MstTowerRecord>((int)id) is not { } record)
            return;

        // The folders of base and upper part have to match those in Build, or other templates are
        // loaded than the ones asked for later.
        AddPath(list, record.BaseModelName);
        AddPath(list, record.UpperModelName, UnitTemplates.CrowdedFolder);
        AddPath(list, record.SubModelName, UnitTemplates.CrowdedFolder);
    }

    public static void GetTemplateNameFromCannon(MstCannonEnum id, ICollection<string> list)
    {
        if (MasterdataManager.Get<MstCannonRecord>((int)id) is not { } record)
            return;

        AddPath(list, record.BaseModelName);
        AddPath(list, record.UpperModelName, UnitTemplates.CrowdedFolder);
    }

    /// <summary>
    /// Skips empty names, which would leave a bare folder path, and paths that are listed already.
    /// </summary>
    internal static void AddPath(ICollection<string> list, string? model, string folder = UnitTemplates.Path)
    {
        if (!string.IsNullOrEmpty(model) && !list.Contains(folder + model))
            list.Add(folder + model);
    }

    /// <summary>
    /// Level 1 only serves to make the data; OfType drops records that are null.
    /// </summary>
    private static IEnumerable<MstUnitEnum> UnitsOf(MstCardEnum id) =>
        new CardBase.Data(id, 1).MstUnitRecords.OfType<MstUnitRecord>().Select(record => (MstUnitEnum)record.Id);

    private static IEnumerator Load(List<string> paths)
    {
        var batch = new BatchLoader();
        foreach (var path in paths)
            batch.Load<SceneTemplate>(path);
        return batch.WaitForLoading();
    }
}
