using Qel.Shared.Master;

namespace Qel.Content.Master;

/// <summary>What new players may be called until they have an idea of their own.</summary>
internal static class NameRows
{
    public static readonly Text[] Texts =
    [
        ("ポポ", "Popo"), ("ミント", "Minty"), ("くるみ", "Walnut"), ("モカ", "Mocha"), ("ソラ", "Skye"), ("こはる", "Sunny"),
        ("タルト", "Tart"), ("すずらん", "Lily"), ("ノア", "Noa"), ("ルル", "Lulu"), ("カカオ", "Cocoa"), ("ひなた", "Robin"),
    ];

    public static IEnumerable<IMasterRecord> All() =>
        Texts.Select((name, i) => new MstInitialPlayerNameRecord { Id = i + 1, _name = name.Japanese });
}
