/*
 * Plays through the stamps that players get for coming, with a clock that the tests move by hand.
 * Each visit follows the same order: set the clock, log in, then fetch the user data, whose reply
 * carries the new stamps and their gifts. The tests cover a year with gaps, a clock that jumps
 * ahead and back, and packs that hold cards or offer a choice. The clock is put into the options
 * in the constructor, before the world starts.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>Players get something for coming.</summary>
public sealed class LoginSheetTests : IAsyncLifetime
{
    private const long Usual = 1;
    private const long Event = 2;

    private readonly World _world = new();
    private readonly Clock _clock = new();

    public LoginSheetTests() => _world.Options = _world.Options with { Time = _clock };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public async Task Every_day_of_a_year_on_which_a_player_comes_has_a_stamp()
    {
        // The seed is fixed, so each run skips the same days.
        var (dice, device, came, inEvent, events) = (new Random(3), new Device(_world), 0, 0, 0);
        await device.Register();
        await device.LogIn();
        Dictionary<MstItemEnum, int> before = [];
        // The clock moves in the loop's own step, so it also moves on days that are skipped.
        for (var day = 0; day < 365; day++, _clock.Now = _clock.Now.AddDays(1))
        {
            if (dice.Next(5) == 0)
                continue;

            await device.LogIn();
            var reply = await Enter(device);
            var stamps = reply.LoginBonusData!.ToDictionary(stamp => stamp.Id, stamp => stamp.Idx);
            // The usual sheet has seven places and goes by visits, not by calendar days: the
            // eighth visit is at place 0 again, however many days were missed.
            Assert.Equal(came++ % 7, stamps[Usual]);
            if (stamps.TryGetValue(Event, out var place))
            {
                // Place 0 means that an event has begun anew. Otherwise the place must be one
                // further than at the last stamp, so missed days leave no gaps.
                inEvent = place == 0 ? 0 : inEvent + 1;
                events += place == 0 ? 1 : 0;
                Assert.Equal(inEvent, place);
            }

            var held = reply.UserData!.Items!.ToDictionary(item => (MstItemEnum)item.ItemId, item => item.ItemCount);
            // The first visit has nothing to compare with; came was already raised above, so it is
            // 1 then.
            if (came > 1)
                Assert.All(held, item => Assert.Equal(item.Value, before.GetValueOrDefault(item.Key) + GivenOf(reply, item.Key)));
            before = held;
            // This second fetch must give nothing; the next visit's comparison with the items held
            // would also show if it did.
            Assert.Empty((await Enter(device)).LoginBonusData!); // the same day
        }

        Assert.Equal(14, events); // the first one ran already
    }

    /// <summary>The clock is ahead for a while, by so much that the event has come again, and then right again.</summary>
    [Fact]
    public async Task No_day_is_stamped_twice()
    {
        var (device, today) = (await Device.Enter(_world), _clock.Now);
        var stamped = new HashSet<(int Day, long Sheet)>();
        // Days are counted from the start, not from the day before. Going back to 0 and 1, and to
        // 40 again, must bring no stamp, while 2 and 3 are new.
        foreach (var day in new[] { 0, 1, 40, 41, 0, 1, 2, 40, 3 })
        {
            _clock.Now = today.AddDays(day);
            await device.LogIn();
            // Add returns false for a pair that is already in the set, so a second stamp for the
            // same day and sheet fails here.
            Assert.All((await Enter(device)).LoginBonusData!, stamp => Assert.True(stamped.Add((day, stamp.Id))));
        }

        // The list has nine visits but six different days: 0, 1, 2, 3, 40 and 41.
        Assert.Equal(6, stamped.Count(stamp => stamp.Sheet == Usual));
    }

    [Fact]
    public async Task Pack_comes_with_all_that_is_in_it()
    {
        var device = await Device.Enter(_world);
        // Takes the first six stamps and ends on the seventh day, whose stamp brings the pack.
        for (var day = 0; day < 6; day++)
        {
            await Enter(device);
            _clock.Now = _clock.Now.AddDays(1);
            await device.LogIn();
        }

        var gifts = (await Enter(device)).Rewards!.FindAll(gift => gift.Tag == EnumAddType.LoginBonus);
        // The pack itself is listed first, and its cards come as gifts of their own with the same
        // tag.
        Assert.Equal(MstItemTypeEnum.AUTOCARDPACK, gifts[0].ItemType);
        Assert.Contains(gifts, gift => gift.ItemType == MstItemTypeEnum.CARD);
    }

    [Fact]
    public async Task Pack_with_a_choice_waits_until_the_former_one_is_made()
    {
        await _world.Restart(() => _world.Options = _world.Options with { Tables = WithChoices(_world.Options.Tables()) });
        var device = await Device.Enter(_world);
        var offered = (await Enter(device)).UserData!.ChoiceData!.CardIdList!;
        _clock.Now = _clock.Now.AddDays(1);
        await device.LogIn();
        var next = await Enter(device);
        // An open choice holds the stamp back, and the offer stays as it was.
        Assert.DoesNotContain(next.LoginBonusData!, stamp => stamp.Id == Usual);
        Assert.Equal(offered, next.UserData!.ChoiceData!.CardIdList);

        await device.Ask<ProtocolCmdAppCardPackChoiceResponse>(new ProtocolCmdAppCardPackChoiceRequest { CardId = offered[0] });
        // The stamp comes on the same day once the card is chosen. It is the second place, so the
        // day was put off and not lost.
        Assert.Equal(1, (await Enter(device)).LoginBonusData!.Single(stamp => stamp.Id == Usual).Idx);
    }

    /// <summary>Every stamp brings one.</summary>
    private static Func<MasterTable[]> WithChoices(MasterTable[] tables)
    {
        const int Pack = 7;
        // Both columns are set together, since the type decides what the id refers to.
        return World.Change<MstLoginBonusDataRecord>(
            tables, row => (row.ItemType, row.ItemId) = ((int)MstItemTypeEnum.AUTOCARDPACK, Pack));
    }

    private static Task<ProtocolCmdAppUserDataResponse> Enter(Device device) =>
        device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());

    /// <summary>
    /// The type is checked along with the id, because card rewards carry card ids in the same
    /// field.
    /// </summary>
    private static long GivenOf(ProtocolCmdAppUserDataResponse reply, MstItemEnum item) =>
        reply.Rewards!.Where(gift => gift.ItemType == MstItemTypeEnum.ITEM && gift.ItemId == (int)item).Sum(gift => gift.ItemCount);
}
