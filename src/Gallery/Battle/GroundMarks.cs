using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Rings in the colour of their team around everybody's feet; without cast shadows also a dark disc.</summary>
internal sealed class GroundMarks(Skirmish skirmish) : FootMarks
{
    private static readonly uint[] _teams = [Color.Rgb(0x388CFF, 0.75f).ToBytes(), Color.Rgb(0xFF4F5E, 0.75f).ToBytes()];
    private static readonly uint _shade = Color.Rgb(0x2A2060, 0.28f).ToBytes();

    protected override void AddAll()
    {
        foreach (var one in skirmish.All.Where(one => one.IsStanding))
        {
            if (Quality.Level == Quality.Lightest)
                Add(new(one.Place.X, 0, one.Place.Y), 0.62f, Disc, _shade);
            Add(new(one.Place.X, 0, one.Place.Y), 0.52f, Ring, _teams[one.Team]);
        }
    }
}
