namespace Qel.Client.App;

/// <summary>Which templates cards and towers need, to have them there before they are asked for.</summary>
public static partial class UnitCreateManager
{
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

        AddPath(list, UnitTemplates.PathOf(record));
        if (id == MstUnitEnum.CLOWNSTAGE)
            AddPath(list, UnitTemplates.Path + record.ModelName + SecondPart);
    }

    public static void GetTemplateNameFromTower(MstTowerEnum id, ICollection<string> list)
    {
        if (MasterdataManager.Get<MstTowerRecord>((int)id) is not { } record)
            return;

        AddParts(list, record.BaseModelName, record.UpperModelName, record.SubModelName);
    }

    public static void GetTemplateNameFromCannon(MstCannonEnum id, ICollection<string> list)
    {
        if (MasterdataManager.Get<MstCannonRecord>((int)id) is not { } record)
            return;

        AddParts(list, record.BaseModelName, record.UpperModelName);
    }

    internal static void AddPath(ICollection<string> list, string path)
    {
        if (!list.Contains(path))
            list.Add(path);
    }

    private static void AddParts(ICollection<string> list, string? body, params ReadOnlySpan<string?> uppers)
    {
        if (!string.IsNullOrEmpty(body))
            AddPath(list, UnitTemplates.Path + body);
        foreach (var upper in uppers)
        {
            if (!string.IsNullOrEmpty(upper))
                AddPath(list, UnitTemplates.UpperFolder + upper);
        }
    }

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
