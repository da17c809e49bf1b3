using Qel.Content.Master.Battles;

namespace Qel.Content.Scenery;

/// <summary>The colours of a field: its chequered cells, the lanes between the towers, and what grows or lies about.</summary>
internal sealed record FieldLook((uint Light, uint Dark) Cells, uint Path, uint Pebble, uint Tuft, uint[] Blossoms)
{
    private static readonly Dictionary<StageMap, FieldLook> _grounds = new()
    {
        [StageMap.Meadow] = new((0xB5E6A0, 0xA6DC92), 0xEFDDA6, 0xCDB98A, 0x7FC47E, [0xFFFFFF, 0xFFD9E8, 0xFFF3B0]),
        [StageMap.Forest] = new((0x93D3A0, 0x84C793), 0xD9CDA0, 0xA8B294, 0x5DAA78, [0xFFC38A, 0xFFFFFF, 0xFF9A8D]),
        [StageMap.Campfire] = new((0xEBC79A, 0xE2BA8A), 0xF6E0B4, 0xB98D6A, 0xC98A5C, [0xFF8A4F, 0xFFC65A, 0x8A6A5C]),
        [StageMap.Sandpit] = new((0xF7E3AE, 0xF0D89E), 0xFFF3D0, 0xD9BC82, 0xD9BE84, [0xFFFFFF, 0x8FD6E8, 0xFF9A8D]),
    };

    /// <summary>Noon, morning, evening, a day in autumn, and one by the sea. Stages on the same ground have them in turn.</summary>
    private static readonly (uint Color, float Strength)[] _lights =
    [
        (0xFFFFFF, 0), (0xFFD3E4, 0.3f), (0xF2B65C, 0.3f), (0xC9A8F0, 0.26f), (0x8FE3E0, 0.34f),
    ];

    public static readonly FieldLook[] All =
    [
        .. Stages.Rows.GroupBy(stage => stage.Map).SelectMany(stages => stages.Select((stage, place) => _grounds[stage.Map] with
        {
            Name = StageRows.PictureOf(stage.Id), Seed = (int)stage.Id, Light = _lights[place % _lights.Length], Features = stage.Features,
        })),
    ];

    public string Name { get; private init; } = "";

    /// <summary>Scatters what lies about.</summary>
    public int Seed { get; private init; }

    public (uint Color, float Strength) Light { get; private init; }

    public (StageFeature Feature, int X, int Y)[] Features { get; private init; } = [];
}
