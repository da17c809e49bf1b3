/*
 * Looks up a stadium's name in master data, loads its template and parts in one batch, then places
 * the model under a new "Root" object. The callback comes last, also when no stadium is known.
 * Models already below the given object stay, so ArenaModelManager clears them before it calls
 * Load.
 */
namespace Qel.Client.App;

/// <summary>Puts the stadium of a league, or of a group of rivals, under an object.</summary>
public sealed class ArenaHomeModelLoader
{
    /// <summary>
    /// StadiumName holds the template's full path here, not the bare name that NameOf returns.
    /// </summary>
    public readonly record struct ModelInfo(string StadiumName, Vector3 Position);

    /// <summary>The name of a stadium; empty where master data knows none.</summary>
    public static string NameOf(long leagueID, MstRivalGroupEnum rivalGroupID)
    {
        // League 0 still counts as a league; only a negative ID, such as -1, makes the rivals'
        // group count.
        if (leagueID >= 0)
        {
            var league = DataManager.GetMstLeagueRecord(leagueID);
            return MasterdataManager.Get<MstStadiumRecord>(league?.StadiumId ?? 0)?.StadiumName ?? "";
        }

        var group = MasterdataManager.Get<MstRivalGroupRecord>((long)rivalGroupID);
        return MasterdataManager.Get<MstRivalStadiumRecord>(group?.StadiumId ?? 0)?.StadiumName ?? "";
    }

    public IEnumerator Load(long leagueID, MstRivalGroupEnum rivalGroupID, SceneObject root, Action? callback = null)
    {
        // Without a name the list is empty, and the steps below still run through to the callback.
        ModelInfo[] infos = NameOf(leagueID, rivalGroupID) is { Length: > 0 } name ? [new(StadiumTemplates.Path + name, Vector3.Zero)] : [];
        var batch = new BatchLoader();
        foreach (var info in infos)
        {
            batch.Load<SceneTemplate>(info.StadiumName);
            foreach (var part in StadiumTemplates.PartsOf(info.StadiumName))
                batch.Load<object>(part);
        }

        yield return batch.WaitForLoading();
        InstantiateModels(infos, root);
        callback?.Invoke();
    }

    private static void InstantiateModels(IEnumerable<ModelInfo> infos, SceneObject parent)
    {
        var root = new SceneObject("Root");
        root.SetParent(parent);
        foreach (var info in infos)
        {
            if (AssetManager.Instance.Instantiate(info.StadiumName, root) is var model && model.IsAlive())
                model.Transform.LocalPosition = info.Position;
        }
    }
}
