namespace Qel.Client.App;

/// <summary>
/// A place for a card in a hand. It shows how far the player's MP has come towards the card's cost, and turns touches
/// into events; what they mean is up to the player.
/// </summary>
public sealed partial class CardBase : Element
{
    private Data? _data;
    private float _lastTime = 1;
    private Vector3? _defaultLocalScale;
    private RoutineHandle? _deal;

    /// <summary>Touches are taken.</summary>
    public bool EnableDrag { get; set; } = true;

    /// <summary>The card flies in when it is dealt, and hops when it can be played.</summary>
    public bool EnableAnimation { get; set; } = true;

    private ClipState DealClip => _animation.States[0];

    public Data? GetData() => _data;

    /// <summary>Takes a card. The one that lies here already stays as it is.</summary>
    public void Init(Data data, bool isDealAnimation = true, bool isSupport = false)
    {
        _icondata.SetActiveSupport(isSupport);
        var isSame = _data?.MstCardEnum == data.MstCardEnum;
        _data = data;
        if (data.MstCardRecord is not { } card)
        {
            HideCard();
            return;
        }

        if (isSame)
            return;

        ShowCard();
        _icondata.ChangeUnitData(card);
        _icondata.SetFillClockwise(false);
        if (!isDealAnimation || !EnableAnimation)
            return;

        SceneObject.SetAsLastSibling();
        PlayAnimationStartRoutine(_animation, DealClip.Name);
    }

    public void HideCard()
    {
        _defaultLocalScale ??= _iconParent.Transform.LocalScale;
        _iconParent.Transform.LocalScale = Vector3.Zero;
    }

    public void ShowCard()
    {
        _defaultLocalScale ??= _iconParent.Transform.LocalScale;
        _iconParent.Transform.LocalScale = _defaultLocalScale.Value;
    }

    public bool IsShow() => _iconParent.Transform.LocalScale != Vector3.Zero;

    /// <summary>Lets the hidden card come in so many seconds.</summary>
    public void Deal(float delay)
    {
        if (_data?.MstCardRecord is null)
            return;

        if (SceneObject.IsActive)
            _deal = StartRoutine(DealLater(delay));
        else
            ShowCard();
    }

    /// <summary>The card lies in its place at once.</summary>
    public void InitAnimation()
    {
        _deal?.Stop();
        _animation.Play(DealClip.Name);
        DealClip.NormalizedTime = 1;
        _animation.Sample();
    }

    /// <summary>Shows how much of the card's cost is there, from 0 to 1.</summary>
    public void UpdateBattle(float time)
    {
        if (_data is null)
            return;

        if (time < 1)
            ShowCharge(1 - time, isUsable: false);
        else if (time > _lastTime)
            BecomePlayable();
        _lastTime = time;
    }

    public void SetActiveCost(bool value) => _icondata.SetActiveCost(value);

    public void PlaySelectCard() => PlayIconAnimation(HoldUp);

    public void StopSelectCard() => PlayIconAnimation(HoldDown);

    public void PlayIconUnknownWaitAnimation() => PlayIconAnimation(UnknownWait);

    public void PlayIconUnknownChangeAnimation() => PlayIconAnimation(UnknownChange);

    public void PlayIconAnimation(string animationName, bool isQueued = false) =>
        PlayAnimationStartRoutine(_iconAnimation, animationName, isQueued);

    protected override void OnCreated() => DealClip.Events.Add(new ClipEvent(0, nameof(PlayDealSe)));

    [CalledByName]
    public void PlayDealSe() => Audio.Se.Play(Audio.SeConstants.se_deal_card);

    private void BecomePlayable()
    {
        ShowCharge(0, isUsable: true);
        if (EnableAnimation && !DealClip.IsPlaying)
            PlayIconAnimation(Charge, isQueued: true);
    }

    private void ShowCharge(float missing, bool isUsable)
    {
        _icondata.SetUseTime(missing);
        _icondata.SetUse(isUsable);
        _icondata.SetIconColorDark(!isUsable);
    }

    private void PlayAnimationStartRoutine(ClipPlayer player, string name, bool isQueued = false)
    {
        if (SceneObject.IsActive)
            StartRoutine(PlayAnimationEnumerator(player, name, isQueued));
    }

    private IEnumerator DealLater(float delay)
    {
        try
        {
            for (var time = 0f; time < delay; time += BattleLogicManager.Instance.TimeScale * Time.Delta)
                yield return null;
        }
        finally
        {
            ShowCard(); // also when something else ends the wait
        }

        yield return PlayAnimationEnumerator(_animation, DealClip.Name, isQueued: false);
    }

    /// <summary>Drives a clip by the battle's clock.</summary>
    private static IEnumerator PlayAnimationEnumerator(ClipPlayer player, string name, bool isQueued)
    {
        while (isQueued && player.IsPlaying)
            yield return null;

        if (player[name] is not { } state || !player.Play(name))
            yield break;

        for (var time = 0f; time < state.Length;)
        {
            time += BattleLogicManager.Instance.TimeScale * Time.Delta;
            state.Time = time;
            yield return null;
        }
    }

    /// <summary>A card of a hand: its id, 0 for an empty place, and its level.</summary>
    public sealed class Data(MstCardEnum card, int level)
    {
        public MstCardEnum MstCardEnum => card;

        public int Level => level;

        public MstCardRecord? MstCardRecord => MasterdataManager.Get<MstCardRecord>((int)card);

        public MstDeployRecord? MstDeployRecord => MasterdataManager.Get<MstDeployRecord>(MstCardRecord?.DeployId ?? 0);

        /// <summary>The units that it brings, in order; null for one without a record.</summary>
        public IReadOnlyList<MstUnitRecord?> MstUnitRecords =>
            field ??= [.. (MstDeployRecord?.GetUnitIds() ?? []).Select(unit => MasterdataManager.Get<MstUnitRecord>(unit))];

        public bool IsUnitTypeBuilding => MstUnitRecords.Any(unit => unit?.UnitType == MstUnitTypeEnum.BUILDING);

        /// <summary>Some of its units may stand on ponds: those that fly, and two that swim.</summary>
        public bool IsActiveAreaAir => MstUnitRecords.Any(unit => unit is not null && (
            unit.ActiveArea is MstActiveAreaEnum.AIR or MstActiveAreaEnum.FREE
            || (MstUnitEnum)unit.Id is MstUnitEnum.SIREN or MstUnitEnum.PIRATESHIP));
    }
}
