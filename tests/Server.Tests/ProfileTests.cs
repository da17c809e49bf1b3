/*
 * Checks what a player may show of himself by changing it with one device and looking at it with
 * another. Most tests send commands through Device.Ask and compare the ResCode and the record
 * afterwards, so that a refused request is also seen to change nothing. Pictures take three steps:
 * Open asks for an address, Put uploads the file there, and Show makes the picture the player's
 * icon. The tests share one World, so each enters with a device of its own.
 */
using System.Net;
using Qel.Content.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server.Tests;

/// <summary>What players show of themselves, and what others see of it.</summary>
public sealed class ProfileTests(World world) : IClassFixture<World>
{
    /// <summary>
    /// The ResCode of a request that is turned down; one that is carried out gets 1.
    /// </summary>
    private const int Refused = -1;

    /// <summary>
    /// Messages fail when they are null, only blanks or, as here, 21 characters long. Icons and
    /// titles arrive as text and must be numbers of something the player owns.
    /// </summary>
    [Theory]
    [InlineData(ProfileType.Message, "よろしく！", true)]
    [InlineData(ProfileType.Message, "   ", false)]
    [InlineData(ProfileType.Message, "123456789012345678901", false)]
    [InlineData(ProfileType.Message, null, false)]
    [InlineData(ProfileType.IconId, "10003", true)]
    [InlineData(ProfileType.IconId, "10030", false)] // somebody else's
    [InlineData(ProfileType.IconId, "1", false)] // only an upload brings it
    [InlineData(ProfileType.IconId, "x", false)]
    [InlineData(ProfileType.TitleId, "11", false)]
    public async Task Players_show_what_they_own(ProfileType type, string? value, bool isTaken)
    {
        var device = await Device.Enter(world);
        var before = (await device.Fetch()).DisplayData!;
        var reply = await device.Ask<ProtocolCmdAppSetUserProfileResponse>(
            new ProtocolCmdAppSetUserProfileRequest { Type = type, Value = value });
        Assert.Equal(isTaken ? 1 : Refused, reply.ResCode);
        // A second device looks, so this checks what others see and not only what the player's own
        // record says.
        var after = await Look(await Device.Enter(world), device.UserId);
        // Only the field that the request names may change. With an accepted message, for
        // instance, the icon must still be the one from before.
        Assert.Equal(isTaken && type == ProfileType.Message ? value : before.Message, after!.Message);
        Assert.Equal(isTaken && type == ProfileType.IconId ? 10003 : before.IconId, after.IconId);
        Assert.Equal(0, after.TitleId);
        Assert.Equal(8, after.DeckData!.Cards!.Length);
    }

    [Theory]
    [InlineData(new long[] { 2, 1, 4, 3 }, true)]
    [InlineData(new long[] { 1, 1, 2, 3 }, false)]
    [InlineData(new long[] { 1, 2, 3 }, false)]
    [InlineData(new long[] { 1, 2, 3, 5 }, false)] // isn't owned
    public async Task Each_place_takes_a_stamp_of_its_own(long[] stamps, bool isTaken)
    {
        var device = await Device.Enter(world);
        // The position in the array becomes Idx, so { 2, 1, 4, 3 } puts stamp 2 in place 0 and
        // stamp 3 in place 3. The refused decks repeat a stamp, leave a place empty or name a
        // stamp that the player lacks.
        var reply = await device.Ask<ProtocolCmdAppSetStampDeckResponse>(new ProtocolCmdAppSetStampDeckRequest
        {
            StampDecks = [.. stamps.Select((stamp, place) => new StampDeckData { StampId = stamp, Idx = (byte)place })],
        });
        Assert.Equal(isTaken ? 1 : Refused, reply.ResCode);
        // After a refusal the deck is still the one a new player begins with.
        Assert.Equal(isTaken ? stamps : [1, 2, 3, 4], (await device.Fetch()).StampDeck!.Select(stamp => stamp.StampId));
    }

    [Fact]
    public async Task A_picture_shows_when_its_player_says_so_and_each_new_one_has_a_higher_number()
    {
        var (device, picture) = (await Device.Enter(world), Png(256));
        // Nothing has been uploaded yet, so there is nothing to show.
        Assert.Equal(Refused, (await Show(device)).ResCode);
        Assert.Equal(HttpStatusCode.NoContent, await Put(await Open(device), picture));
        var first = (await Show(device)).UploadIconUrl!;
        Assert.EndsWith(".png?v=1", first);
        Assert.Equal(picture, await world.Http.GetByteArrayAsync(new Uri(world.Host.Addresses.Icons, first)));
        // If no profile came back, default gives (0, null) and the comparison fails. Icon 1, which
        // can't be chosen by its number without an upload, is now the player's.
        Assert.Equal(
            (1, first),
            await Look(await Device.Enter(world), device.UserId) is { } seen ? (seen.IconId, seen.UploadIconUrl) : default);
        // Showing uses the upload up; a second request needs a new one.
        Assert.Equal(Refused, (await Show(device)).ResCode);

        // The same bytes again still raise the number from 1 to 2, so the address changes with
        // each upload, not with the content.
        await Put(await Open(device), picture);
        Assert.Equal(first.Replace("v=1", "v=2", StringComparison.Ordinal), (await Show(device)).UploadIconUrl);
    }

    [Fact]
    public async Task Nothing_but_a_picture_of_the_right_size_comes_to_an_open_place_once()
    {
        var device = await Device.Enter(world);
        // 614,400 bytes that begin with a good picture: looking only at the start of the file
        // would let it in.
        var large = new byte[600 << 10];
        Png(256).CopyTo(large, 0);
        // Each file gets a newly opened place, so it is refused for what it is and not because the
        // place was used. The picture without its last 40 bytes has a proper beginning but no end.
        foreach (var file in new[] { [], "no picture"u8.ToArray(), Png(255), Png(256)[..^40], large })
            Assert.Equal(HttpStatusCode.BadRequest, await Put(await Open(device), file));

        // Opening a second place closes the first, and a place takes one picture only.
        var (former, place) = (await Open(device), await Open(device));
        Assert.Equal(HttpStatusCode.BadRequest, await Put(former, Png(256)));
        Assert.Equal(HttpStatusCode.NoContent, await Put(place, Png(256)));
        Assert.Equal(HttpStatusCode.BadRequest, await Put(place, Png(256)));
        Assert.Equal(HttpStatusCode.BadRequest, await Put(new Uri(world.Host.Addresses.Icons, "new/guessed").AbsoluteUri, Png(256)));
        Assert.Equal(HttpStatusCode.NotFound, (await world.Http.GetAsync(new Uri(world.Host.Addresses.Icons, "nobody.png"))).StatusCode);
    }

    [Fact]
    public void A_title_that_is_won_again_counts_also_where_it_shows()
    {
        var user = NewPlayer.Create();
        var belongings = new Belongings(new Season(new MasterData(world.Options), world.Options.Now), user);
        // The title is put on show at the end of the first round. Only two of the three gifts find
        // it there, yet TitleCount must be 3, so it has to follow the title's whole count. The
        // stamp, given three times as well, stays a single entry.
        for (var time = 1; time <= 3; time++)
        {
            Assert.Equal(11, Assert.Single(belongings.Give(MstItemTypeEnum.ACHIEVE, 11, 1, EnumAddType.Mission)).ItemId);
            Assert.Single(belongings.Give(MstItemTypeEnum.STAMP, 7, 1, EnumAddType.Mission));
            user.DisplayData!.TitleId = 11;
        }

        Assert.Equal((3, 3), (Assert.Single(user.Titles!).Count, user.DisplayData!.TitleCount));
        Assert.Single(user.Stamps!, stamp => stamp.StampId == 7);
    }

    [Fact]
    public async Task Computers_have_a_profile_and_nobody_else_has_none()
    {
        var device = await Device.Enter(world);
        var computer = world.Host.Server.Computers.All(LanguageType.English).First().Profile;
        var seen = (await Look(device, computer.UserId))!;
        Assert.Equal((computer.UserName, computer.LeagueRankingDispWinCnt), (seen.UserName, seen.WinCnt));
        // An id that belongs to neither a player nor a computer gets an answer without a profile,
        // which Look turns into null.
        Assert.Null(await Look(device, 999_999_999));
    }

    [Fact]
    public async Task Who_was_here_before_gets_the_pictures_that_everybody_has()
    {
        var device = await Device.Enter(world);
        // Writing the record directly gives the player a single icon, as commands would not. The
        // next Fetch must add icons 10001 to 10008 and leave both the old icon and the choice of
        // it alone.
        var (user, state) = world.Host.Server.Players.Load(device.UserId);
        (user.Icons, user.DisplayData!.IconId) = ([new() { IconId = 2 }], 2);
        world.Host.Server.Players.Save(user, state);
        var now = await device.Fetch();
        Assert.Equal([2, .. Enumerable.Range(10001, 8).Select(icon => (long)icon)], now.Icons!.Select(icon => icon.IconId));
        Assert.Equal(2, now.DisplayData!.IconId);
    }

    private static Task<ProtocolCmdAppSetUserIconResponse> Show(Device device) =>
        device.Ask<ProtocolCmdAppSetUserIconResponse>(new ProtocolCmdAppSetUserIconRequest());

    private static async Task<string> Open(Device device) =>
        (await device.Ask<ProtocolCmdAppGetIconUploadUrlResponse>(new ProtocolCmdAppGetIconUploadUrlRequest())).Url!;

    private static async Task<DisplayData?> Look(Device device, long userId)
    {
        var reply = await device.Ask<ProtocolCmdAppUserGetOtherProfileResponse>(
            new ProtocolCmdAppUserGetOtherProfileRequest { OtherUserId = userId });
        return reply.ProfileDataCache is { } profile ? Records.Unpack<DisplayData>(profile) : null;
    }

    /// <summary>
    /// Four zero bytes for each pixel; only the side matters to these tests.
    /// </summary>
    private static byte[] Png(int side) => Engine.Pictures.EncodePng(new(side, side, new byte[side * side * 4]));

    /// <summary>
    /// Gives the status instead of throwing, since many uploads here are meant to be refused.
    /// </summary>
    private async Task<HttpStatusCode> Put(string address, byte[] file)
    {
        using var content = new ByteArrayContent(file);
        return (await world.Http.PutAsync(new Uri(address), content)).StatusCode;
    }
}
