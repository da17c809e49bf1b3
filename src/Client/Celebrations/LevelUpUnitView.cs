namespace Qel.Client.App;

/// <summary>A card at its new level: in person, in its picture, and what it can do better now.</summary>
public sealed partial class LevelUpUnitView : LevelUpViewBase
{
    /// <summary>More copies aren't written.</summary>
    private const long MostCopies = 9999;

    private readonly List<(DeckItemUnitStatus Row, UnitStatusInfo Line)> _grown = [];
    private ModelStudio? _studio;

    /// <summary>Ends when everything is there to be shown.</summary>
    public IEnumerator LoadUnit(long cardId)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is not { } card)
            yield break;

        SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, picture =>
        {
            _cardImage.Reveal(picture);
            _cardAddImage.Reveal(picture);
        });
        ShowStatus(card, card.IsBonds() ? ShowBondsUnit(card) : ShowCard(card));
        yield return LoadModel(card);
    }

    public override void Init()
    {
        base.Init();
        foreach (var (row, line) in _grown)
        {
            row.PlayLevelUpCountUp(line.Param, line.NextParam, line.Unit);
            OnSkip.Add(row.CountUpSkip);
        }
    }

    protected override void OnDestroyed() => CommonUtil.SafeDestroySceneObject(ref _studio);

    private int ShowCard(MstCardRecord card)
    {
        var level = CardCalcurator.GetLevel(card);
        HomeDataManager.GetCardLvUpData(card.Id, level, out var held, out var need, out _);
        ShowNeed(Math.Min(held, MostCopies), need, card);
        return level;
    }

    private int ShowBondsUnit(MstCardRecord card)
    {
        var unit = UserDataSingleton.Instance.userData.TeamUnits?.FirstOrDefault(unit => unit.UnitId == card.Id) ?? new() { Lv = 1 };
        ShowNeed(unit.DispExp, unit.NextExp, card);
        return unit.Lv;
    }

    /// <summary>What the player has for the next level. Where nothing is needed any more, it is what he can keep.</summary>
    private void ShowNeed(long held, long need, MstCardRecord card)
    {
        _lvCurrent.Text = Write(held);
        _lvNeed.Text = " / " + Write(need == 0 ? card.GetPossessionLimit() : need);
        _lvGauge.Value = need == 0 ? 1 : Math.Min((float)held / need, 1);
    }

    /// <summary>The lines of the former level know what has become more since.</summary>
    private void ShowStatus(MstCardRecord card, int level)
    {
        ShowLevel(card.Name, level);
        var lines = UnitStatusCollector.GetCardStatusList(card.Id, level - 1)
            .Concat(DrawStatusCollector.GetDrawStatusList(card.Id, level - 1));
        foreach (var line in lines.Where(line => line.IsGrowParam).Take(MostLines))
        {
            var row = UnitStatusCollector.InstantiateUnitStatus(_unitStatusRoot, line, infoButton: false, lvUp: true);
            BindLine(_grown.Count, row);
            _grown.Add((row, line));
        }
    }

    private IEnumerator LoadModel(MstCardRecord card)
    {
        _stage.Sprite = card.IsTower() ? Art.PodiumTower
            : card.GetActiveArea() == MstActiveAreaEnum.AIR ? Art.PodiumAir
            : Art.Podium;
        _studio = ModelStudioManager.CreateStudio(new() { Type = ModelStudioOption.DispType.Dialog, Width = 920, Height = 920 });
        _studio.LoadAsync(card.Id, 0);
        _model.Picture = _studio.GetRenderTarget().RenderTexture;
        yield return Wait.Until(() => _studio.IsModelInit);
    }
}
