using Qel.Client.App;
using Qel.Shared.Battle;

namespace Qel.Server;

/// <summary>The moves of a computer player, as a client would ask for them.</summary>
internal static class ComputerRequests
{
    public static CharacterEntryDataCore ToRequest(this in DispositionReserve card, int registration) =>
        new() { CardId = (short)card.cardID, GridX = card.cardGridX, GridZ = card.cardGridZ, RegistId = registration };

    public static DrawEntryDataCore ToRequest(this in DrawReserve draw, int registration)
    {
        var request = new DrawEntryDataCore
        {
            PointNum = (byte)draw.pointNum, UnitNo = draw.unitNo, UnitPos = draw.unitPos.ToPoint(), RegistId = registration,
        };
        for (var i = 0; i < draw.pointNum; i++)
            request.LinePoint[i] = draw.linePoint[i].ToPoint();
        return request;
    }

    /// <summary>The simulation and the messages have a type each for the same.</summary>
    public static Shared.Battle.PointData ToPoint(this Client.App.PointData point) => new() { x = point.x, z = point.z };
}
