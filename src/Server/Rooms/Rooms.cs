using System.Security.Cryptography;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>Rooms in which players meet whom they like. Used by one command at a time.</summary>
internal sealed class Rooms(GameServer server)
{
    /// <summary>Numbers have six digits.</summary>
    private const int FirstNumber = 100_000;
    private const int LastNumber = 999_999;

    private static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(15);
    private static readonly TimeSpan _memory = TimeSpan.FromMinutes(10);

    private readonly Random _dice = new();
    private readonly Dictionary<long, Room> _rooms = [];

    /// <summary>Opens a room. Where the player was before, he is no more.</summary>
    public Room Create(long userId, int deckPage, int mapId, MstRoommatchRuleSelectRecord rule, bool isOpenToWatchers)
    {
        Leave(userId);
        var number = (long)RandomNumberGenerator.GetInt32(FirstNumber, LastNumber + 1);
        while (_rooms.ContainsKey(number))
            number = RandomNumberGenerator.GetInt32(FirstNumber, LastNumber + 1);
        return _rooms[number] = new(number, mapId, rule, isOpenToWatchers, new(userId, deckPage))
        { LastAsked = server.Options.Time.GetTimestamp() };
    }

    /// <summary>Looks a room up. Returns a code of refusal if it isn't there, or no more.</summary>
    public AppResCode? Find(long number, out Room room)
    {
        Tidy();
        if (!_rooms.TryGetValue(number, out room!))
            return AppResCode.RoomInvalidRoomId;
        return room.ClosedAt is null ? null : AppResCode.RoomAlreadyBreak;
    }

    public void Join(Room room, long userId, int deckPage)
    {
        Leave(userId);
        room.Guest = new(userId, deckPage);
    }

    /// <summary>False when the battle has been arranged already, and isn't over. A room without its creator closes.</summary>
    public bool TryLeave(long userId)
    {
        Tidy();
        if (RoomOf(userId) is { Battle: not null })
            return false;
        Leave(userId);
        return true;
    }

    /// <summary>
    /// Tells whether the battle can begin, which it does as soon as the creator knows of his guest.
    /// False if there is no room any more.
    /// </summary>
    public bool Ask(long userId, out BattlePlan? battle)
    {
        Tidy();
        battle = null;
        if (RoomOf(userId) is not { } room)
            return false;

        if (room.Creator.UserId == userId)
        {
            room.LastAsked = server.Options.Time.GetTimestamp();
            room.Battle ??= room.Guest is { } guest ? Arrange(room, guest) : null;
        }
        battle = room.Battle;
        return true;
    }

    private Room? RoomOf(long userId) => _rooms.Values.FirstOrDefault(room => room.ClosedAt is null && room.Holds(userId));

    private void Leave(long userId)
    {
        if (RoomOf(userId) is not { } room)
            return;
        if (room.Creator.UserId == userId)
            Close(room);
        else
            room.Guest = null;
    }

    private void Close(Room room) => room.ClosedAt = server.Options.Time.GetTimestamp();

    /// <summary>
    /// Closes rooms whose creator isn't heard of or whose battle is over,
    /// and forgets those that have been closed for long.
    /// </summary>
    private void Tidy()
    {
        var time = server.Options.Time;
        foreach (var room in _rooms.Values.Where(room => room.ClosedAt is null))
        {
            if (room.Battle is { } battle
                ? server.Battles.Find(battle.Id) is not { Outcome: null }
                : time.GetElapsedTime(room.LastAsked) > _longestSilence)
            {
                Close(room);
            }
        }
        foreach (var room in _rooms.Values.Where(room => room.ClosedAt is { } closed && time.GetElapsedTime(closed) > _memory).ToArray())
            _rooms.Remove(room.Number);
    }

    private BattlePlan Arrange(Room room, Occupant guest)
    {
        Combatant[] sides = [Enter(room.Creator), Enter(guest)];
        _dice.Shuffle(sides);
        var plan = new BattlePlan(
            server.StoredBattles.NextId(), BattleType.Room, (short)room.MapId,
            room.Rule.ModeId, server.Now, sides[0], sides[1]);
        server.Battles.Open(plan);
        return plan;

        Combatant Enter(Occupant occupant)
        {
            var (user, state) = server.Players.Load(occupant.UserId);
            return Combatant.Of(new(server.MasterData, server.Now), user, state, occupant.DeckPage, _dice);
        }
    }
}
