namespace Qel.Client.App;

/// <summary>
/// A card that was placed, until the simulation has carried it out: its units stand there already, and its cost is held
/// back.
/// </summary>
internal sealed class PendingDeploy
{
    private readonly PlayerLocal _player;
    private readonly CardBase.Data _card;
    private readonly PlayerLocalInputData.DeployType _kind;
    private readonly Vector3 _place;
    private readonly UnitName _label;
    private readonly SceneObject _models;
    private readonly CardBase? _handCard;
    private readonly int _cost;

    public PendingDeploy(PlayerLocal player, CardBase.Data card, PlayerLocalInputData.DeployType kind, Vector3 place)
    {
        _player = player;
        _card = card;
        _kind = kind;
        _place = place;
        _cost = card.MstCardRecord?.Cost ?? 0;
        _label = UnitNameManager.Instance.Create();
        PlacementPreview.Name(_label, card, place);
        _player.MpGauge.SetMp(_player.GetMp() - _cost);
        _player.MpGauge.UseMp += _cost;
        _models = CardModels.Create(card);
        _models.Transform.LocalPosition = place;
        if (card.IsUnitTypeBuilding)
            Ground.Instance.AddSceneObject(_models);
        _handCard = player.PlayerDeck.GetHandCard(card);
    }

    /// <summary>The simulation has carried it out.</summary>
    public void Complete()
    {
        Remove();
        UnitMpManager.Instance.CreateUnitMpUpdatePos(_place + new Vector3(0.5f, 0, 0), GameManager.GetTeamType(_player.Playertype), -_cost);
        var bookKeeping = GameManager.Instance.BattleBookKeepData;
        if (_kind == PlayerLocalInputData.DeployType.Touch)
            bookKeeping.TouchDeployCount++;
        else if (_kind == PlayerLocalInputData.DeployType.Drag)
            bookKeeping.DragDeployCount++;
    }

    /// <summary>The simulation has run anew, and the card lies in the hand again.</summary>
    public void Undo()
    {
        Remove();
        if (_handCard.IsAlive())
            _handCard.ShowCard();
    }

    private void Remove()
    {
        _player.MpGauge.UseMp -= _cost;
        _label.SceneObject.Destroy();
        Ground.Instance.RemoveSceneObject(_models);
        CardModels.Destroy(_models);
    }
}
