namespace Qel.Client.App;

/// <summary>
/// Shows what a card would do at a place: its units, the cells they take, their name, how far they reach and whom, and
/// who would attack them.
/// </summary>
internal sealed class PlacementPreview
{
    /// <summary>The name stands so high over the place.</summary>
    private const float NameHeight = 80;

    private readonly UnitName _unitName;
    private readonly AreaRectangle _cursor;
    private readonly Vector2 _cursorSize;
    private readonly AttackRange _attackRange;
    private readonly AttackRange _ignoreAttackRange;
    private SceneObject? _models;
    private DeployArea? _area;

    public PlacementPreview()
    {
        _unitName = UnitNameManager.Instance.Create();
        _unitName.IsShown = false;
        _cursor = Ground.Instance.CreateCursor();
        _cursor.IsShown = false;
        _cursorSize = _cursor.Size;
        _attackRange = AttackRangeManager.Instance.CreateAttackRange();
        _ignoreAttackRange = AttackRangeManager.Instance.CreateIgnoreAttackRange();
    }

    /// <summary>Puts a card's name over a place on the field.</summary>
    public static void Name(UnitName label, CardBase.Data card, Vector3 place)
    {
        label.Set(card.MstCardRecord?.DeployName ?? "", card.Level);
        var local = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasType.Player, place);
        UnitNameManager.Instance.Place(label, local + new Vector2(0, NameHeight));
    }

    /// <summary>The units were made for the present touch.</summary>
    public bool HasModels => _models.IsAlive();

    /// <summary>Makes the units, unseen yet.</summary>
    public void CreateModels(CardBase.Data card)
    {
        _models = CardModels.Create(card);
        _models.Transform.LocalScale = Vector3.Zero;
        _area = DeployArea.Of(card);
        _unitName.SetActiveCost(false);
    }

    /// <summary>Shows everything at a place; the cost only while it can't be paid.</summary>
    public void Show(CardBase.Data card, Vector3 place, int cells, float mp, bool isPayable)
    {
        if (!_models.IsAlive())
            return;

        (_models.Transform.LocalScale, _models.Transform.LocalPosition) = (Vector3.One, place);
        if (!_cursor.IsShown)
        {
            _cursor.Size = _cursorSize * cells;
            _cursor.IsShown = true;
        }

        _cursor.Transform.LocalPosition = new(Ground.GetGroundPosFFromUnitPos(place), 0);
        _unitName.IsShown = true;
        Name(_unitName, card, place);
        if (!isPayable)
            _unitName.SetActiveCost(true);
        _unitName.SetCost((int)mp, card.MstCardRecord?.Cost ?? 0);
        if (_area is not null)
            ShowArea(_area, place);
        WarnOfEnemies(card, _models);
    }

    /// <summary>There is no place here; the units wait for the next one.</summary>
    public void Hide()
    {
        _cursor.IsShown = false;
        if (_models.IsAlive())
            _models.Transform.LocalScale = Vector3.Zero;
        _unitName.IsShown = false;
        _attackRange.PlayOutAnimation();
        _ignoreAttackRange.PlayOutAnimation();
    }

    /// <summary>The touch is over.</summary>
    public void Clear()
    {
        Hide();
        _unitName.SetActiveCost(false);
        CardModels.Destroy(_models);
        _models = null;
    }

    private static void WarnOfEnemies(CardBase.Data card, SceneObject models)
    {
        foreach (var (unit, model) in card.MstUnitRecords.Zip(models.Children))
        {
            if (unit is not null)
                UnitCautionManager.Instance.Request(unit, model.Transform.Position);
        }
    }

    private static void ShowRing(AttackRange ring, float radius, Vector3 center)
    {
        ring.PlayInAnimation();
        ring.SetScale(radius * 2);
        ring.Transform.LocalPosition = new(Ground.GetGroundPosFFromUnitPos(center), 0);
    }

    private void ShowArea(DeployArea area, Vector3 place)
    {
        if (area.IsNearTower)
        {
            GameManager.Instance.SetNearTgtArea(new()
            {
                Position = place, BasePosition = place, Radius = area.Range, TargetType = area.Side, TowerOnly = true,
            });
            return;
        }

        var center = place + (GameManager.Instance.MyTeam == TeamType.TType_Visitor ? area.Offset * new Vector3(-1, 1, -1) : area.Offset);
        ShowRing(_attackRange, area.Range, center);
        if (area.IgnoreRange > 0)
            ShowRing(_ignoreAttackRange, area.IgnoreRange, center);
        GameManager.Instance.SetAttackArea(new()
        {
            Position = center, Radius = area.Range, TargetType = area.Side, AttackAreaType = area.Area, AttackTargetType = area.Target,
        });
    }
}
