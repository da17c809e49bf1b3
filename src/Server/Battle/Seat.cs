using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server;

/// <summary>One side's place in a running battle.</summary>
internal sealed class Seat(Combatant side, PlayerType player)
{
    /// <summary>Answers have 16 bits for a registration.</summary>
    private const int HighestRegistration = short.MaxValue;

    /// <summary>How much of the record one side can fill. Nobody plays as much in one battle.</summary>
    private const int Allowance = 250_000;

    private readonly HashSet<long> _cards = [.. side.Deck.Cards!.Select(card => card.CardId)];
    private readonly HashSet<(RequestCode, int)> _registered = [];
    private int _written;
    private int _lastMove;

    public Combatant Side => side;

    public PlayerType Player => player;

    public CpuOpponent? Cpu { get; } =
        side.Computer is { } computer ? new(player, (int)computer.ComDeckId, Math.Max(computer.ComDispositionCycle, 1)) : null;

    /// <summary>The connection through which this side plays. A newer one takes its place.</summary>
    public BattleSocket? Socket { get; set; }

    /// <summary>Whoever was ready once is waited for no longer.</summary>
    public bool IsReady { get; set; } = side.Computer is not null;

    public long? LastStamp { get; set; }

    /// <summary>Towers that this side has felled and was cheered for.</summary>
    public int Cheers { get; set; }

    public bool Holds(int card) => _cards.Contains(card);

    /// <summary>Clients send a request again when they don't know whether it arrived.</summary>
    public bool IsNew(RequestCode request, int registration) => !_registered.Contains((request, registration));

    public bool TryRegister(RequestCode request, int registration, int size)
    {
        if (registration is < 1 or > HighestRegistration || _written + size > Allowance)
            return false;
        _written += size;
        return _registered.Add((request, registration));
    }

    public int NextMove() => ++_lastMove;

    /// <summary>Takes up an order that was carried out before the server was started anew.</summary>
    public void Repeat(RequestCode request, int registration, int size)
    {
        TryRegister(request, registration, size);
        _lastMove = Math.Max(_lastMove, registration);
    }
}
