using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Opens in front of the player whatever holds cards. Whoever gives such a reward names its contents and its box, and waits
/// for <see cref="PlayScene"/>.
/// </summary>
public sealed class CardPackOpenManager : Singleton<CardPackOpenManager>
{
    public const string SceneName = "CardPack";

    public const string FirstBox = "3D/TreasureBox/TreasureBox01_01";

    private readonly PlayScene _playScene = new();
    private long _packId;

    public enum OpenTypeEnum
    {
        CardPack,

        /// <summary>A team's box of craft cards.</summary>
        CraftBox,
    }

    /// <summary>Counts for one opening.</summary>
    public OpenTypeEnum OpenType { get; set; }

    /// <summary>All that the server gave, in its order.</summary>
    public IReadOnlyList<ItemModel> Items { get; set; } = [];

    /// <summary>What is opened.</summary>
    public string TreasureModelPath { get; set; } = FirstBox;

    /// <summary>The player chooses a card first, and only then there is something to show.</summary>
    public bool IsChoice { get; private set; }

    /// <summary>All has been shown.</summary>
    public bool Finish { get => _playScene.Finish; set => _playScene.Finish = value; }

    /// <summary>Takes the box of a card pack. One that nobody knows changes nothing.</summary>
    public void SetBox(long packId)
    {
        _packId = packId;
        if (MasterdataManager.Get<MstCardpackRecord>(packId)?.GetRarityId() is { } rarity)
            TreasureModelPath = $"3D/TreasureBox/TreasureBox{rarity.Param0:D2}_{Math.Max(rarity.Param1, 1):D2}";
    }

    /// <summary>Takes the trophy of a team.</summary>
    public void SetTrophy(long rankId, int rarity) => TreasureModelPath = $"3D/TreasureTrophy/TreasureTrophy{rankId - 1:D2}_{rarity:D2}";

    /// <summary>Opens the pack among the things that the player has been given; ends at once if there is none.</summary>
    public IEnumerator Open(List<ItemModel> given)
    {
        if (given.Find(item => item.ItemType == MstItemTypeEnum.AUTOCARDPACK) is not { } pack)
            yield break;

        SetBox(pack.ItemId);
        Items = given;
        yield return PlayScene();
    }

    /// <summary>Ends when the player has seen everything.</summary>
    public IEnumerator PlayScene(Action? callback = null)
    {
        BackKey.Bans.AddReference(this);
        IsChoice = DataManager.Instance.User?.ChoiceData is { Opend: 0 } choice && choice.CardpackId == _packId;
        _packId = 0; // the next box may not be a pack's
        try
        {
            yield return _playScene.Play("Home/" + SceneName, hideBack: true, activeScene: true);
        }
        finally
        {
            BackKey.Bans.RemoveReference(this); // also when the player is sent back to the title meanwhile
        }

        DataManager.Instance.AnnounceUser();
        DataManager.Instance.UpdateStackCards(Items);
        callback?.Invoke();
    }
}
