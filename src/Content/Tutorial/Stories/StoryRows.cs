using Qel.Shared.Master;

namespace Qel.Content.Tutorial;

/// <summary>What the tables know of the stories: their numbers, and English for what is said.</summary>
internal static class StoryRows
{
    /// <summary>The words of the table in JSON come before.</summary>
    private const int FirstWord = 200_001;

    public static IEnumerable<IMasterRecord> All() =>
    [
        .. from drama in Enum.GetValues<MstTutorialDramaEnum>()
           where StoryBook.Stories.ContainsKey(drama.ToString())
           select new MstTutorialDramaRecord { Id = (long)drama, Value = drama.ToString(), Name = drama.ToString() },
        .. StoryBook.Stories.Values.SelectMany(story => story)
            .Select(line => line.Words).OfType<Master.Text>()
            .DistinctBy(words => words.Japanese)
            .Select((words, i) => new MstClientWordRecord { Id = FirstWord + i, Jp = words.Japanese, En = words.English }),
    ];
}
