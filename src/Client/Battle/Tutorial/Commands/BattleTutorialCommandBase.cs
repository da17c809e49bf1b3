using static Qel.Shared.Master.MstBtltutCommandEnum;

namespace Qel.Client.App;

/// <summary>
/// A line of a lesson's script, carried out. Unless it says otherwise it is over as soon as it has begun, and the next
/// line follows in the same frame.
/// </summary>
public abstract class BattleTutorialCommandBase
{
    private static readonly Dictionary<MstBtltutCommandEnum, Func<BattleTutorialCommandBase>> _kinds = new()
    {
        [DRAMA_PLAY] = () => new BattleTutorialCommandDramaCtrl(),
        [LOGIC_PLAY] = () => new BattleTutorialCommandLogicPlay(),
        [COM_PLAY] = () => new BattleTutorialCommandComPlay(),
        [DRAW_CAMERA] = () => new BattleTutorialCommandDrawCamera(),
        [DRAW_INPUT] = () => new BattleTutorialCommandDrawInput(),
        [TOWER_HP] = () => new BattleTutorialCommandTowerHp(),
        [TOWER_MINION] = () => new BattleTutorialCommandTowerMinion(),
        [CAMERA] = () => new BattleTutorialCommandCamera(),
        [CARD_DISPOSITION] = () => new BattleTutorialCommandCardDisposition(),
        [CARD_DISPOSITION_INST] = () => new BattleTutorialCommandDispositionInst(),
        [DRAW_INPUT_INST] = () => new BattleTutorialCommandDrawInputInst(),
        [UNIT_KILL_ALL] = () => new BattleTutorialCommandUnitKillAll(),
        [DECK_RESET] = () => new BattleTutorialCommandDeckReset(),
        [DECK_INPUT] = () => new BattleTutorialCommandDeckInput(),
        [FADE] = () => new BattleTutorialCommandFade(),
        [FOCUS] = () => new BattleTutorialCommandFocus(),
        [SHOW_PICTURE] = () => new BattleTutorialCommandShowPicture(),
        [UI_INSTANTIATE] = () => new BattleTutorialCommandUiInstantiate(),
        [WAIT] = () => new BattleTutorialCommandWait(),
        [END] = () => new BattleTutorialEnd(),
        [MP_MAX] = () => new BattleTutorialCommandMpMax(),
        [MP_NORMAL] = () => new BattleTutorialCommandMpNormal(),
        [POPUP] = () => new BattleTutorialCommandPopup(),
        [SAVE] = () => new BattleTutorialCommandSave(),
    };

    /// <summary>A command that takes time lowers it when it begins.</summary>
    protected bool IsOver { get; set; } = true;

    protected static BattleTutorialManager Manager => BattleTutorialManager.Instance;

    protected static BattleLogicManager Logic => BattleLogicManager.Instance;

    /// <summary>Null for what is no kind of command.</summary>
    public static BattleTutorialCommandBase? Create(MstBtltutCommandEnum type) => _kinds.GetValueOrDefault(type)?.Invoke();

    /// <summary>Begins. The number is a row of the kind's own table, or says by itself what to do.</summary>
    public abstract void InitMst(int index);

    /// <summary>Once a frame, until it is over.</summary>
    public virtual void Update() { }

    /// <summary>The script goes on to the next line.</summary>
    public virtual void Finish() { }

    /// <summary>The lesson is broken off meanwhile.</summary>
    public virtual void ForceEnd() { }

    public virtual bool IsEnd() => IsOver;
}
