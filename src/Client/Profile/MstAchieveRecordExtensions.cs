/*
 * Filters title records by id and secrecy; the filters are lazy, so ownership is looked up while
 * the result is enumerated.
 */
namespace Qel.Client.App;

/// <summary>Which titles there are for whoever plays.</summary>
public static class MstAchieveRecordExtensions
{
    public static bool IsSecret(this MstAchieveRecord record) => record.SecretFlag != 0;

    /// <summary>
    /// Without a user or a title list the chain yields null, which counts as not owned.
    /// </summary>
    public static bool Have(this MstAchieveRecord record) =>
        DataManager.Instance.User?.Titles?.Any(title => title.TitleId == record.Id) == true;

    public static IEnumerable<MstAchieveRecord> Available(this IEnumerable<MstAchieveRecord> records) =>
        records.Where(record => record.Id >= 1 && !record.IsSecret());

    public static IEnumerable<MstAchieveRecord> HaveOrAvailable(this IEnumerable<MstAchieveRecord> records) =>
        records.Where(record => record.Id >= 1 && (!record.IsSecret() || record.Have()));
}
