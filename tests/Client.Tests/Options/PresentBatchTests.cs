/*
 * Fills a player's bag and present box at random, then lets PresentBatch.Choose pick ids and
 * Presents.Take hand them over, again and again, until nothing more is chosen. Both work on the
 * same _user and _state, so a disagreement about limits shows as an empty answer from Take or as a
 * present that stays in the box. The sum of bag and box is compared before and after, so nothing
 * may get lost or doubled on the way.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Server;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>The client chooses what is taken out of the box, and the server gives it. Both keep the same limits.</summary>
public sealed class PresentBatchTests : World
{
    private const int Boxes = 10_000;
    private const int Most = 10;

    private static readonly MasterTables _tables = MasterTables.Load();
    private static readonly MstItemEnum[] _things =
    [
        MstItemEnum.BETTICKET, MstItemEnum.OPENTICKET, MstItemEnum.OPENTICKET_SILVER, MstItemEnum.TOWERSTONE,
    ];

    private readonly UserData _user = NewPlayer.Create();
    private readonly PlayerState _state = new();
    private readonly Presents _presents;

    public PresentBatchTests()
    {
        Startup.Run(_user);
        MasterdataManager.Fill(_tables.Get);
        // Only the options of the wire are needed here, so it is disposed when the constructor
        // ends.
        using var wire = new Wire();
        _presents = new(new Season(new MasterData(wire.Options), wire.Options.Now), _user, _state);
    }

    [Fact]
    public void Box_is_emptied_as_far_as_the_player_can_carry_it()
    {
        // The fixed seed brings the same boxes in every run, so a failure can be repeated.
        var dice = new Random(18);
        for (var box = 0; box < Boxes; box++)
        {
            Fill(dice);
            var all = _things.ToDictionary(thing => thing, thing => HeldOf(thing) + WaitingOf(thing));
            while (PresentBatch.Choose(_presents.All, Most) is { Ids.Length: > 0 } batch)
            {
                Assert.InRange(batch.Ids.Length, 1, Most);
                Assert.NotEmpty(_presents.Take(batch.Ids));
                // Each chosen id must have left the box, which is also what brings this loop to
                // its end.
                Assert.DoesNotContain(_presents.All, present => batch.Ids.Contains(present.PresentId));
            }

            Assert.All(_things, thing => Assert.Equal(all[thing], HeldOf(thing) + WaitingOf(thing)));
            Assert.All(_things, thing => Assert.True(HeldOf(thing) <= LimitOf(thing)));
            // What stays must not fit as a whole: with 95 held and a limit of 99, a present of 5
            // may stay, but one of 4 may not.
            Assert.All(
                _presents.All,
                present => Assert.True(HeldOf((MstItemEnum)present.ItemId) + present.ItemCount > LimitOf((MstItemEnum)present.ItemId)));
        }
    }

    private void Fill(Random dice)
    {
        _state.Presents = [];
        // The upper bound of Next is exclusive, hence the + 1: a bag may start exactly at its
        // limit. The cut at 1000 keeps things without a limit within an int.
        _user.Items = [.. _things.Select(thing => new Shared.Constants.Common.ItemDataModel
        {
            ItemId = (int)thing, ItemCount = dice.Next((int)Math.Min(LimitOf(thing), 1000) + 1),
        })];
        for (var i = dice.Next(40); i > 0; i--)
        {
            var thing = _things[dice.Next(_things.Length)];
            _presents.Add(MstItemTypeEnum.ITEM, (long)thing, dice.Next(1, dice.Next(2) == 0 ? 4 : 120), MstMessageEnum.PresentBoxMessage01);
        }
    }

    private long HeldOf(MstItemEnum thing) => Items.Count(_user, thing);

    private long WaitingOf(MstItemEnum thing) =>
        _presents.All.Where(present => present.ItemId == (long)thing).Sum(present => present.ItemCount);

    /// <summary>
    /// A thing without a row, or with a limit of zero or less, counts as unlimited.
    /// </summary>
    private static long LimitOf(MstItemEnum thing) =>
        MasterdataManager.Get<MstItemRecord>((long)thing) is { UpperLimit: > 0 } row ? row.UpperLimit : long.MaxValue;
}
