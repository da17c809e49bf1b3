namespace Qel.Client.App;

/// <summary>Which titles a player gets to see, and in which order.</summary>
internal static class TitleOrder
{
    /// <summary>
    /// First those that he has, then those that he could win. Titles of a group are steps: of those that he hasn't taken only the
    /// next one shows. Secret ones show when he has them.
    /// </summary>
    public static long[] List(IReadOnlyList<MstAchieveRecord> titles, IReadOnlyList<MstAchieveGroupRecord> groups, IReadOnlySet<long> owned)
    {
        var (have, open) = (new List<long>(), new List<long>());
        var shown = titles.Where(title => title.Id != 0 && (title.SecretFlag == 0 || owned.Contains(title.Id)))
            .GroupBy(title => title.Group)
            .OrderByDescending(group => groups.FirstOrDefault(row => row.Id == group.Key)?.Priority ?? 0)
            .ThenBy(group => group.First().Id);
        foreach (var group in shown)
        {
            foreach (var title in group)
            {
                (owned.Contains(title.Id) ? have : open).Add(title.Id);
                if (group.Key != 0 && !owned.Contains(title.Id))
                    break;
            }
        }

        return [.. have, .. open];
    }
}
