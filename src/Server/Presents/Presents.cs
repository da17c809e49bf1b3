using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What waits for a player until he takes it, or until its time is over. Then it is hidden at first.</summary>
internal sealed class Presents(Season season, UserData user, PlayerState state)
{
    /// <summary>So many are taken at once.</summary>
    public const int Most = 10;

    private static readonly TimeSpan _life = TimeSpan.FromDays(30);

    private static readonly (MstItemTypeEnum Type, long Id, int Count)[] _welcome =
    [
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.FREECRYSTAL, 100),
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.OPENTICKET, 1),
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.BETTICKET, 3),
    ];

    /// <summary>The eldest first.</summary>
    public PresentInfo[] All => [.. Waiting];

    private IEnumerable<StoredPresent> Waiting => state.Presents?.Where(present => present.ExpirationDate > season.Time) ?? [];

    /// <summary>Puts something into the player's box.</summary>
    /// <param name="type">No packs, as whoever takes one wouldn't see what was in it.</param>
    /// <param name="id">Which one of that type.</param>
    /// <param name="count">How many.</param>
    /// <param name="reason">Why the player gets it, as he reads it there.</param>
    public void Add(MstItemTypeEnum type, long id, long count, MstMessageEnum reason)
    {
        if (type is MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK)
            throw new ArgumentException($"{type} can't be a present.", nameof(type));

        (state.Presents ??= []).Add(new()
        {
            PresentId = ++state.LastPresentId, ItemTypeId = (long)type, ItemId = id, ItemCount = count,
            MessageId = (long)reason, ExpirationDate = season.Time + _life, LastVisit = state.Visits,
        });
    }

    /// <summary>The first presents of every player.</summary>
    public void WelcomePlayer()
    {
        if (state.LastPresentId > 0 || state.Tutorial != TutorialStep.Complete)
            return;

        foreach (var (type, id, count) in _welcome)
            Add(type, id, count, MstMessageEnum.PresentBoxMessage01);
    }

    /// <summary>Throws away what has been hidden for long.</summary>
    public void Tidy()
    {
        foreach (var present in Waiting)
            present.LastVisit = state.Visits;
        state.Presents?.RemoveAll(present => state.Forgets(present.LastVisit));
    }

    /// <summary>Gives the player those that he can carry. The others stay.</summary>
    public List<ItemModel> Take(long[] ids)
    {
        var (given, belongings) = (new List<ItemModel>(), new Belongings(season, user));
        foreach (var present in Waiting.Where(present => ids.Contains(present.PresentId)).Take(Most).Where(HasRoomFor).ToArray())
        {
            state.Presents!.Remove(present); // it was there
            given.AddRange(belongings.Give((MstItemTypeEnum)present.ItemTypeId, present.ItemId, present.ItemCount, EnumAddType.Compensate));
        }

        return given;
    }

    private bool HasRoomFor(PresentInfo present) =>
        present.ItemTypeId != (long)MstItemTypeEnum.ITEM
        || season.Rows<MstItemRecord>().FirstOrDefault(row => row.Id == present.ItemId) is not { UpperLimit: > 0 } row
        || Items.Count(user, (MstItemEnum)present.ItemId) + present.ItemCount <= row.UpperLimit;
}

[Record]
internal sealed partial class StoredPresent : PresentInfo
{
    /// <summary>The player's last visit at which it wasn't over.</summary>
    public int LastVisit { get; set; }
}
