using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What players look like to others.</summary>
internal sealed class Profiles
{
    /// <summary>The icon of those who show a picture of their own.</summary>
    public const long Uploaded = 1;

    /// <summary>Those before are for computers.</summary>
    private const long FirstIcon = 10001;

    private readonly GameServer _server;

    public Profiles(GameServer server)
    {
        _server = server;
        server.Store.Run("CREATE TABLE IF NOT EXISTS report (player INTEGER, reporter INTEGER, day INTEGER, PRIMARY KEY (player, reporter, day)) WITHOUT ROWID");
    }

    /// <summary>
    /// Somebody with the deck that he fights with; null for nobody.
    /// Computers tell their names in the language of who asks.
    /// </summary>
    public DisplayData? Find(long userId, LanguageType language)
    {
        if (_server.FindProfile(userId, language) is not { } profile)
            return null;

        profile.DeckData = _server.Computers.DeckOf(userId) ?? DeckOf(userId);
        return profile;
    }

    public void Report(long reporter, long userId, DateTime day) =>
        _server.Store.Run("INSERT OR IGNORE INTO report VALUES ($0, $1, $2)", userId, reporter, day.Ticks);

    /// <summary>Who was here before there were pictures to choose from gets those that everybody has.</summary>
    public void WelcomePlayer(Player player)
    {
        var user = player.User;
        var owned = (user.Icons ?? []).Select(icon => icon.IconId);
        var missing = (_server.Options.NewPlayer().Icons ?? []).ExceptBy(owned, icon => icon.IconId).ToArray();
        if (missing.Length > 0)
            user.Icons = [.. user.Icons ?? [], .. missing];
        if (_server.Options.GivesAllLooks)
            GiveAll(player);
    }

    private static void GiveAll(Player player)
    {
        var (season, user, belongings) = (player.Season, player.User, new Belongings(player.Season, player.User));
        Give(MstItemTypeEnum.ACHIEVE, season.Rows<MstAchieveRecord>().Select(row => row.Id), user.Titles?.Select(title => title.TitleId));
        Give(
            MstItemTypeEnum.PROFILEICON,
            season.Rows<MstProfileiconRecord>().Select(row => row.Id).Where(id => id >= FirstIcon),
            user.Icons?.Select(icon => icon.IconId));
        Give(
            MstItemTypeEnum.STAMP,
            season.Rows<MstStampRecord>().Where(row => row.Type == MstStampTypeEnum.Icon).Select(row => row.Id),
            user.Stamps?.Select(stamp => stamp.StampId));

        void Give(MstItemTypeEnum type, IEnumerable<long> all, IEnumerable<long>? owned)
        {
            foreach (var id in all.Except(owned ?? []).ToArray())
                _ = belongings.Give(type, id, 1, EnumAddType.Compensate).ToArray();
        }
    }

    private DeckData? DeckOf(long userId)
    {
        var (user, state) = _server.Players.Load(userId);
        return user.Deckes?.ElementAtOrDefault(state.LastDeck) ?? user.Deckes?.FirstOrDefault();
    }
}
