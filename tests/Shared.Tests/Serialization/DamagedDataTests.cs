using System.Text;
using Qel.Shared.Constants.Common;
using Qel.Shared.Serialization;
using Qel.Shared.User;

namespace Qel.Shared.Tests.Serialization;

public class DamagedDataTests
{
    [Theory]
    [InlineData("")]
    [InlineData("82")] // cut off
    [InlineData("05")] // a number
    [InlineData("8105")] // a number as key
    [InlineData("81A455736572A1")]
    [InlineData("81A64465636B6573DDFFFFFFFF")] // 4 billion decks
    [InlineData("81A64465636B6573DD7FFFFFFF")]
    [InlineData("DFFFFFFFFF")]
    [InlineData("81A64465636B657305")] // a number in place of decks
    [InlineData("C90000000A63D20BEBC20000000000")] // 200 MB in a few compressed bytes
    [InlineData("C90000000A63D2FFFFFFFF0000000000")]
    [InlineData("C90000000A63D20000000A1111111111")]
    [InlineData("C9FFFFFFFF63")]
    public void Damaged_data_is_refused_at_once(string hex)
    {
        var memory = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<RecordFormatException>(() => Records.Unpack<UserData>(Convert.FromHexString(hex)));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - memory, 0, 1_000_000);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("""{"Deckes":3}""")]
    [InlineData("""{"Deckes":[{}""")]
    [InlineData("""{"RemainSetNameCount":99999999999}""")]
    [InlineData("""{"DisplayData":{"UserId":"7"}}""")]
    public void Damaged_json_is_refused(string json) =>
        Assert.Throws<RecordFormatException>(() => Records.FromJson<UserData>(Encoding.UTF8.GetBytes(json)));

    [Fact]
    public void Nesting_has_an_end()
    {
        // Card packs hold rewards that hold card packs. Values that nobody asked for may be as deep as they like.
        var packs = Enumerable.Repeat("81B04175746F436172645061636B446174619181A64C6F74746564", 10_000);
        Assert.Throws<RecordFormatException>(() => Records.Unpack<RewardItemsModel>(Convert.FromHexString(string.Concat(packs) + "C0")));

        byte[] unknown = [0x81, 0xA1, .. "X"u8, .. Enumerable.Repeat((byte)0x91, 1_000_000), 0xC0];
        Assert.NotNull(Records.Unpack<RewardItemsModel>(unknown));
    }
}
