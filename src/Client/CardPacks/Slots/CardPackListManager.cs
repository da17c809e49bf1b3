using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The player's five places for card packs. Whatever begins or opens one goes through here, one at a time.</summary>
public sealed partial class CardPackListManager : SingletonBehaviour<CardPackListManager>
{
    private const int SlotNum = 5;

    private readonly List<CardPack> _packList = [];
    private RoutineHandle? _openRoutine;

    /// <summary>The player has had the pack for three wins.</summary>
    public event Action? BonusOpened;

    /// <summary>The pack in a place hasn't come yet in front of the player.</summary>
    public Func<int, bool> IsToCome { get; init; } = _ => false;

    /// <summary>Some pack counts down. There can only be one.</summary>
    public static bool isOpening => Packs.Any(pack => pack.IsRunning);

    /// <summary>One is being begun or opened.</summary>
    public bool IsBusy => _openRoutine is { IsOver: false };

    private static IReadOnlyList<CardPackDataModel> Packs => DataManager.Instance.User?.CardPacks ?? [];

    public CardPack GetCardPack(int index) => _packList[index];

    /// <summary>Lets a new pack come into its place, if the page has been there already.</summary>
    public IEnumerator Aniamte(int index)
    {
        if (index >= _packList.Count)
            yield break;

        Audio.Se.Play(Audio.SeConstants.se_reflect_cardpack);
        yield return _packList[index].GetAnimation();
    }

    /// <summary>Shows the player's packs as they are now.</summary>
    /// <param name="regen">Makes the places anew.</param>
    public void ResetCardPack(bool regen)
    {
        if (regen)
            Regenerate();
        foreach (var place in _packList)
            place.ResetData(FindPack(place.Index), IsToCome(place.Index));
    }

    /// <summary>Tells about the pack in a place and offers what can be done with it.</summary>
    public void ShowPackInfoDialog(CardPackDataModel pack)
    {
        if (ShopDataSingleton.GetCardPackData(pack.MstData?.PackId ?? 0) is { } data)
            CardPackDialog.Open(contents => contents.Init(pack, data));
    }

    /// <summary>Starts the wait for a pack.</summary>
    public void BeginOpen(int id)
    {
        if (!isOpening)
            Begin(SendBeginOpen(id));
    }

    /// <summary>Opens a pack in front of the player.</summary>
    public void OpenNow(int id, ProtocolCmdAppCardPackOpenRequest.OpenType openType) => Begin(Open(id, openType));

    /// <summary>Opens the pack for three wins.</summary>
    public void OpenNowBonusCounter(long cardpackId) => Begin(OpenBonus(cardpackId));

    /// <summary>Shows how many packs will still open faster.</summary>
    public void BoostEntry()
    {
        if (_cardPackBoost.CalcBoost())
            _cardPackBoost.On();
        else
            _cardPackBoost.Off();
    }

    public void BoostChangeNum()
    {
        _cardPackBoost.CalcBoost();
        _cardPackBoost.Change();
    }

    /// <summary>Only one goes on at a time, and only while home answers.</summary>
    private void Begin(IEnumerator routine)
    {
        if (!IsBusy && Ways.AreOpen)
            _openRoutine = StartRoutine(routine);
    }

    private IEnumerator SendBeginOpen(int id)
    {
        var begun = DataManager.Instance.SendRequestCardPackBeginOpen(id);
        yield return begun;
        if (begun.IsRefused)
            yield return begun.TellRefusal();
        ResetCardPack(regen: false);
    }

    private IEnumerator Open(int id, ProtocolCmdAppCardPackOpenRequest.OpenType openType)
    {
        // Beginners find in their first packs what the tutorial has put there.
        if (TutorialManager.IsFinished())
        {
            var packId = FindPack(id)?.MstData?.PackId ?? 0;
            var opened = DataManager.Instance.SendRequestCardPackOpen(id, openType);
            yield return opened;
            if (opened.IsRefused)
            {
                yield return opened.TellRefusal();
                yield break;
            }

            Prepare(packId, opened.Reply?.LottedItems);
        }

        yield return PlayOpening();
        ResetCardPack(regen: true);
    }

    private IEnumerator OpenBonus(long cardpackId)
    {
        var opened = DataManager.Instance.SendRequestBattleBonusOpen();
        yield return opened;
        if (opened.IsRefused)
        {
            yield return opened.TellRefusal();
            yield break;
        }

        Prepare(cardpackId, opened.Reply?.LottedItems);
        yield return PlayOpening();
        yield return ItemOverLimitDialog.ShowItemAutoSaleDialog(opened.Reply?.LottedItems);
        BonusOpened?.Invoke();
    }

    private static void Prepare(long packId, List<ItemModel>? items)
    {
        CardPackOpenManager.Instance.Items = items ?? [];
        CardPackOpenManager.Instance.SetBox(packId);
    }

    /// <summary>What a choice has brought is known only afterwards.</summary>
    private static IEnumerator PlayOpening()
    {
        yield return CardPackOpenManager.Instance.PlayScene();
        foreach (var card in CardPackOpenManager.Instance.Items.Where(item => item.ItemType == MstItemTypeEnum.CARD))
            HomeDataManager.Instance.UpdateUserCardData(card.ItemId);
    }

    private static CardPackDataModel? FindPack(int slot) =>
        Packs.FirstOrDefault(pack => pack.SlotId == slot && pack.State != EnumCardPackState.Opened);
}
