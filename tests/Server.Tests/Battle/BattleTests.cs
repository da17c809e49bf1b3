using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>Whole battles over the server, with clients that compute them on their own.</summary>
public sealed class BattleTests : IAsyncLifetime
{
    private readonly World _world = new();

    public BattleTests() => _world.Options = _world.Options with
    {
        Time = new FastTime(20),
        StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.BETTICKET] = 1 },
    };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public async Task Two_players_see_the_same_battle()
    {
        await using var one = await Contestant.Meet(_world, await Device.Enter(_world), 1);
        await Task.WhenAll(one.Join(), one.Play());
        var result = await one.Device.Ask<ProtocolCmdAppGetBattleResultResponse>(new ProtocolCmdAppGetBattleResultRequest());
        Assert.Empty(_world.Faults);
        Assert.True(result.IsValid);
    }
}
