namespace Qel.Content.Scenery;

/// <summary>The colours of a field: its chequered cells, the lanes between the towers, and what grows or lies about.</summary>
internal sealed record FieldLook(string Name, (uint Light, uint Dark) Cells, uint Path, uint Pebble, uint Tuft, uint[] Blossoms)
{
    public static readonly FieldLook[] All =
    [
        new("Map_Meadow", (0xB5E6A0, 0xA6DC92), 0xEFDDA6, 0xCDB98A, 0x7FC47E, [0xFFFFFF, 0xFFD9E8, 0xFFF3B0]),
        new("Map_Forest", (0x93D3A0, 0x84C793), 0xD9CDA0, 0xA8B294, 0x5DAA78, [0xFFC38A, 0xFFFFFF, 0xFF9A8D]),
        new("Map_Campfire", (0xEBC79A, 0xE2BA8A), 0xF6E0B4, 0xB98D6A, 0xC98A5C, [0xFF8A4F, 0xFFC65A, 0x8A6A5C]),
        new("Map_Sandpit", (0xF7E3AE, 0xF0D89E), 0xFFF3D0, 0xD9BC82, 0xD9BE84, [0xFFFFFF, 0x8FD6E8, 0xFF9A8D]),
    ];
}
