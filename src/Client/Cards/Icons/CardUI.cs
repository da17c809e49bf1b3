namespace Qel.Client.App;

/// <summary>A card with as much about it as its layout has places for.</summary>
public sealed partial class CardUI : QelElement
{
    private LoadState<object>? _iconLoader;
    private LoadState<object>? _wholeLoader;
    private LoadState<object>? _faceLoader;

    public Image? Icon { get; init; }

    /// <summary>Tells the rarity by its form.</summary>
    public Image? Frame { get; init; }

    public Image? WholeImage { get; init; }

    public Image? FaceImage { get; init; }

    public int FaceImageIndex { get; init; }

    public Label? NameText { get; init; }

    public Image? NameBg { get; init; }

    public Label? CountText { get; init; }

    public Label? Level { get; init; }

    /// <summary>All that tells the level.</summary>
    public Element? LevelBase { get; init; }

    /// <summary>All that tells the way to the next one.</summary>
    public Element? ProgressBase { get; init; }

    /// <summary>Copies on the way to the next level.</summary>
    public Label? NextExp { get; init; }

    /// <summary>Copies that it takes.</summary>
    public Label? MaxExp { get; init; }

    /// <summary>Both in one text.</summary>
    public Label? CurrentExp { get; init; }

    public QelUIGauge? ExpGauge { get; init; }

    /// <summary>Comes in where copies that the player can't keep were sold.</summary>
    public Animator? Coin { get; init; }

    public Label? CoinText { get; init; }

    public NumImageCounter? Cost { get; init; }

    public Label? CostText { get; init; }

    /// <summary>Takes the rarity's colour.</summary>
    public Image? CostBaseImage { get; init; }

    /// <summary>Stands for the icon until it comes.</summary>
    public Sprite? Dummy { get; init; }

    public string CountFormat { get; set; } = "x{0}";

    public Sprite? IconSprite => Icon.IsAlive() ? Icon.Sprite : null;

    public void Set(long cardId, int level, long getCount, long totalCount)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is { } card)
            Set(card, level, getCount, totalCount);
    }

    /// <param name="card">What it shows.</param>
    /// <param name="level">The player's.</param>
    /// <param name="getCount">The number beside it, such as of copies won.</param>
    /// <param name="totalCount">All copies that the player has ever had; below 0 for a bond unit that has its full level.</param>
    public void Set(MstCardRecord card, int level, long getCount, long totalCount)
    {
        ShowPictures(card);
        NameText.Write(card.Name);
        NameBg.Switch(true);
        CountText.Write(CountFormat, getCount);
        Level.Write("{0}", level);
        LevelBase.Appear(level > 0); // the player doesn't have it yet
        ShowProgress(card, CardProgress.Of(card, level, getCount, totalCount));
        ShowCost(card);
    }

    public void SetGaugeColor(MstCardRecord card, bool isLevelMax, bool canLvUp)
    {
        var color = (isLevelMax, card.IsTower()) switch
        {
            (true, true) => "LevelMaxTower",
            (true, false) => "LevelMax",
            _ => canLvUp ? "ExpMax" : "Normal",
        };
        if (ExpGauge.IsAlive())
            ExpGauge.SetColor(ColorManager.Instance.GetColor("CardLevelGauge", color));
        if (!isLevelMax || !card.IsTower())
            return;

        MaxExp.Write("");
        NextExp.Write("MAX");
    }

    /// <summary>Shows the soul of a card in place of the card. Towers have none.</summary>
    public void SetMastery(long cardId, long totalCount)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is not { } card || card.IsTower())
            return;

        Load(ref _iconLoader, Icon, reveal => SpriteManager.GetMasteryIcon(card, reveal));
        CountText.Write(CountFormat, totalCount);
    }

    /// <summary>Tells the gold for which copies were sold.</summary>
    public void AutoSale(long gold)
    {
        if (gold < 1 || !Coin.IsAlive())
            return;

        Coin.SceneObject.SetActive(true);
        Coin.Play("in01");
        CoinText.Write("x{0}", gold);
    }

    public void Reset()
    {
        foreach (var text in (Label?[])[NameText, NextExp, MaxExp, CurrentExp])
            text.Write("");
        foreach (var image in (Image?[])[NameBg, WholeImage, FaceImage, Icon])
            image.Switch(false);
    }

    private void ShowPictures(MstCardRecord card)
    {
        var picture = card.ImageName ?? "";
        if (Frame.IsAlive())
            Frame.Sprite = CardFrames.Of(card);
        Load(ref _iconLoader, Icon, reveal => SpriteManager.GetCardIcon(picture, card.CardType, reveal));
        Load(ref _wholeLoader, WholeImage, reveal => SpriteManager.GetCardWhole(picture, card.CardType, reveal));
        Load(ref _faceLoader, FaceImage, reveal => SpriteManager.GetCardFace(picture, card.CardType, reveal, FaceImageIndex));
    }

    /// <summary>The picture of an earlier card doesn't come any more.</summary>
    private void Load(ref LoadState<object>? loader, Image? image, Func<Action<Sprite>, LoadState<object>> load)
    {
        if (!image.IsAlive())
            return;

        if (image == Icon && Dummy is not null)
            image.Reveal(Dummy);
        loader?.Cancel();
        loader = load(image.Reveal);
    }

    private void ShowProgress(MstCardRecord card, CardProgress progress)
    {
        NextExp.Write(progress.Have > MostShown ? $"{MostShown}+" : "{0}", progress.Have);
        MaxExp.Write(progress.Have > MostShown ? "" : "/{0}", progress.Need);
        CurrentExp.Write(progress is { Have: 0, Need: 0 } ? "0" : $"{progress.Have}/{progress.Need}");
        if (!ExpGauge.IsAlive())
            return;

        ExpGauge.Value = progress.Part;
        SetGaugeColor(card, progress.IsLevelMax, progress.Have >= progress.Need);
    }

    /// <summary>Towers have none.</summary>
    private void ShowCost(MstCardRecord card)
    {
        CostText.Write("{0}", card.Cost);
        if (Cost.IsAlive())
            Cost.Change(card.Cost);
        if (!CostBaseImage.IsAlive())
            return;

        CostBaseImage.Color = ColorManager.Instance.GetColor("Rarity", card.Rarity);
        CostBaseImage.IsShown = !card.IsTower();
    }
}
