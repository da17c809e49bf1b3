namespace Qel.Client.App;

/// <summary>A kind of key that opens packs at once. The player can carry only so many.</summary>
public readonly record struct CardPackKey(MstItemEnum Item)
{
    public string Name => Record?.Name ?? "";

    public Sprite? Icon => Record is { } item ? SpriteManager.Instance.GetItemIcon(item) : null;

    /// <summary>How many the player has.</summary>
    public int Count => UserDataSingleton.Instance.userData.GetItemValue(Item);

    public int Limit => (int)(Record?.UpperLimit ?? 0);

    private MstItemRecord? Record => MasterdataManager.Get<MstItemRecord>((long)Item);
}
