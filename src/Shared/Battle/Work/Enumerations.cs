/*
 * Names the numbers that the battle work memory and the server messages share, as enums nested in
 * one partial class. Nothing here runs; structs such as GameMngWork and DrawReserve embed some of
 * these enums as fields, so the underlying type of such an enum fixes its field's size and the
 * offsets behind it. Server messages carry player type, draw state and draw type as plain bytes
 * with the same numbers. A member without an explicit value is one more than the member before it,
 * so inserting or reordering members renumbers those that follow and breaks agreement with stored
 * or received data.
 */
namespace Qel.Client.App;

public static partial class BtlLogicEnum
{
    /// <summary>
    /// Indexes GameMngWork.team and LogicBkBattle.logicBkTeam, which have two entries each.
    /// </summary>
    public enum TeamType : byte
    {
        TType_Home,
        TType_Visitor,
        /// <summary>
        /// Equals 2, the number of teams, so it must not be used as an index. FirstBreakTeam
        /// returns it to say that no single team was first.
        /// </summary>
        TType_Max,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>
    /// Combines team and slot as 2 x team + slot, so dividing by 2 gives the team and modulo 2 the
    /// slot. PType_Visitor01 is 2: team 1, slot 0.
    /// </summary>
    public enum PlayerType : byte
    {
        PType_Home01,
        PType_Home02,
        PType_Visitor01,
        PType_Visitor02,
        PType_Max,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>
    /// One byte at the start of GameMngWork. It and the six one-byte fields after it, plus seven
    /// padding bytes, put modeRuleID at offset 14; a wider type here would shift that.
    /// </summary>
    public enum GAME_STATUS : byte
    {
        GameStat_None,
        GameStat_Init,
        GameStat_Matching,
        GameStat_DeckSelect,
        GameStat_StartWait,
        GameStat_Idle,
        GameStat_End,
        /// <summary>
        /// The numbers don't follow the course of a battle: both pause states, 7 and 8, lie above
        /// GameStat_End, 6, so a test for "End or later" by comparison would also match a paused
        /// game.
        /// </summary>
        GameStat_Pause,
        GameStat_PauseRelease,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>Client only, not part of the work memory.</summary>
    public enum GAME_MODE : byte
    {
        Normal,
        Replay,
        Watching,
    }
}

public static partial class BtlLogicEnum
{
    public enum VS_STATE : byte
    {
        Vs_Pvc,
        Vs_Pvp,
        Vs_Gvc,
        Vs_Gvg,
    }
}

public static partial class BtlLogicEnum
{
    public enum BATTLE_RESULT : byte
    {
        /// <summary>
        /// Zero, so cleared work memory reads as undecided and not as a home win.
        /// </summary>
        Result_None,
        Result_HomeWin,
        Result_VisitorWin,
        Result_Draw,
    }
}

public static partial class BtlLogicEnum
{
    public enum BATTLE_MODE : byte
    {
        Battle_1vs1,
        Battle_2vs2,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>Members are bit positions.</summary>
    public enum GAME_FLAG : byte
    {
        GameFlag_IgnoreMana,
        GameFlag_IgnoreDeckOrder,
        GameFlag_PauseEnable,
        /// <summary>
        /// Position 3, tested in GameMngWork.gameFlag with the mask 1 &lt;&lt; 3 = 8. It is a
        /// separate number from GameStat_Pause, which is 7, so the two can't be exchanged by a
        /// cast.
        /// </summary>
        GameFlag_Pause,
        GameFlag_PauseRelease,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>Members are bit positions.</summary>
    public enum DEBUG_FLAG_TYPE : uint
    {
        Dbg_HomeMana_Max,
        Dbg_VisitorMana_Max,
        Dbg_TimeStop,
        Dbg_CpuStop,
        Dbg_MinionStop,
        Dbg_TowerInvincible,
        Dbg_AiStop,
        Dbg_AllUnitKill,
        Dbg_UnitInvincible,
        Dbg_TowerNoAttack,
        Dbg_Home_UnitInvincible,
        Dbg_DrawCnt_Unlimit,
        Dbg_CannonNoAttack,
        Dbg_BreakMyTower01,
        Dbg_BreakMyTower02,
        Dbg_BreakMyTower03,
        Dbg_BreakEnemyTower01,
        Dbg_BreakEnemyTower02,
        Dbg_BreakEnemyTower03,
        Dbg_ForceHomeWin,
        Dbg_ForceHomeLose,
        Dbg_ManaCalcStop,
        Dbg_ManaForceAdd,
        Dbg_ForceTimeup,
        /// <summary>
        /// Position 24, mask 1u &lt;&lt; 24. GameMngWork.debugFlag has 32 bits, which leaves
        /// positions 25 to 31 for further flags.
        /// </summary>
        Dbg_ToubatsuDebug,
    }
}

public static partial class BtlLogicEnum
{
    public enum UnitState : sbyte
    {
        UnitState_None,
        UnitState_Init,
        UnitState_Stay,
        UnitState_Walk,
        UnitState_Attack,
        UnitState_Damage,
        UnitState_Dead,
        UnitState_Drawing,
        UnitState_DrawCharge,
        UnitState_DrawAttack,
        UnitState_Abnormal,
        UnitState_Rush,
        UnitState_RushEnd,
        /// <summary>
        /// Starts a new block at 20; the block before ends with UnitState_RushEnd at 12, so 13 to
        /// 19 have no name. Code that turns a number into a state must expect such gaps.
        /// </summary>
        UnitState_StartWait = 20,
        UnitState_Align,
        UnitState_AlignWait,
        /// <summary>
        /// Starts the third block at 30, leaving 23 to 29 unnamed. The members after it run on from
        /// here, up to UnitState_Rigid at 37.
        /// </summary>
        UnitState_DrawStart_Wait = 30,
        UnitState_DrawCancel_Wait,
        UnitState_DrawExec_Wait,
        UnitState_DrawCharge_Wait,
        UnitState_DrawMove,
        UnitState_Building,
        UnitState_Suspend,
        UnitState_Rigid,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>Members are bit positions.</summary>
    public enum UnitFlagType : byte
    {
        UnitFlag_Invincible,
        UnitFlag_OnAttack,
        UnitFlag_Attacked,
        UnitFlag_ShieldUnit,
        UnitFlag_ShieldEquip,
        UnitFlag_ShieldBreak,
        UnitFlag_AutoCreate,
        UnitFlag_Building,
        UnitFlag_OmenUnit,
        UnitFlag_DetourUnit,
        UnitFlag_DetourMap,
        UnitFlag_Knockbacked,
        UnitFlag_DontMove,
        UnitFlag_RushDead,
        UnitFlag_Suicide,
        UnitFlag_BuffAtkInterval,
        UnitFlag_BuffSpd,
        UnitFlag_Stealth,
        UnitFlag_SealedDraw,
        UnitFlag_Stun,
        UnitFlag_Freeze,
        UnitFlag_SkillStealth,
        UnitFlag_DebuffAtkInterval,
        UnitFlag_DebuffSpd,
        UnitFlag_StealthUnit,
        UnitFlag_DrawBreak,
        UnitFlag_Recovery,
        UnitFlag_Suspend,
        UnitFlag_Imbibed,
        UnitFlag_OmenMpAdd,
        UnitFlag_Disposition,
        UnitFlag_CancelBindAttack,
        /// <summary>
        /// Position 32, the first beyond a 32-bit mask. C# takes an int shift count modulo 32, so 1
        /// &lt;&lt; 32 gives 1 and would hit UnitFlag_Invincible; masks need 1UL.
        /// </summary>
        UnitFlag_Damaged,
        UnitFlag_StealthRel1st,
        UnitFlag_StealthRelAtk,
        UnitFlag_StealthRelDmg,
        UnitFlag_StealthAgain,
        UnitFlag_WaterPermit,
        UnitFlag_EffectDamage,
        UnitFlag_BuffDrawCT,
        UnitFlag_DebuffDrawCT,
        UnitFlag_SkillMpHeal,
        UnitFlag_SkillDash,
        UnitFlag_Dash,
        UnitFlag_MinionRushBuff,
        UnitFlag_DrawCancel,
        UnitFlag_Barrier,
        /// <summary>
        /// Set by hand as the width of the flag range, not the count of names: UnitFlag_Barrier is
        /// 46, so 47 to 63 are unnamed.
        /// </summary>
        UnitFlag_Max = 64,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>Members are bit positions.</summary>
    public enum TowerFlagType : byte
    {
        TowerFlag_Castle,
        TowerFlag_Active,
        TowerFlag_Invincible,
        TowerFlag_Dead,
        TowerFlag_MinionEnable,
        TowerFlag_MinionOmenGround,
        TowerFlag_MinionOmenTower,
        TowerFlag_BuffAtkInterval,
        TowerFlag_BuffUnitCreateInterval,
        TowerFlag_Stun,
        TowerFlag_OnAttack,
        TowerFlag_Freeze,
        TowerFlag_DebuffAtkInterval,
        TowerFlag_DebuffUnitCreateInterval,
        TowerFlag_ForceHpSet,
        TowerFlag_Attacked,
        /// <summary>
        /// Also a width and not a count; the last named position is TowerFlag_Attacked at 15.
        /// </summary>
        TowerFlag_Max = 32,
    }
}

public static partial class BtlLogicEnum
{
    public enum TargetType : byte
    {
        Target_None,
        Target_Unit,
        Target_Base,
        Target_Lane,
    }
}

public static partial class BtlLogicEnum
{
    public enum DRAW_STATE : byte
    {
        Draw_None,
        Draw_StartWait,
        Draw_Start,
        Draw_AttackStart,
        Draw_Attack,
        Draw_Finish,
        Draw_Cancel,
        Draw_AttackStartFromDraw,
        Draw_AttackFromDraw,
        /// <summary>
        /// Number 9, the value that ResultDrawData.State carries when a draw order is refused.
        /// </summary>
        Draw_CannotExec,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>
    /// Sent as a number in ResultDrawData.RegistType, so the order of members is part of the
    /// message format.
    /// </summary>
    public enum DrawType : byte
    {
        DType_Regist,
        DType_Unregist,
        DType_Exec,
        DType_DirectExec,
        DType_DirectExec_FromDraw,
    }
}

public static partial class BtlLogicEnum
{
    public enum LaneID : byte
    {
        Lane_Left,
        Lane_Center,
        Lane_Center_R,
        Lane_Right,
        Lane_Max,
    }
}

public static partial class BtlLogicEnum
{
    public enum GridElement : byte
    {
        GridElem_Land,
        GridElem_Bush,
        GridElem_Pond,
        GridElem_Fire,
        GridElem_HomeBuilding,
        GridElem_VisitorBuilding,
        /// <summary>
        /// Number 6, not zero: a cleared Grid cell reads as GridElem_Land, so an empty element has
        /// to be written explicitly.
        /// </summary>
        GridElem_None,
    }
}

public static partial class BtlLogicEnum
{
    public enum AddParamID : byte
    {
        AddParam_AtkBase,
        AddParam_AtkUnit,
        AddParam_AtkInterval,
        AddParam_SearchRange,
        AddParam_ShootingRange,
        AddParam_Speed,
        AddParam_DrawCT,
        AddParam_UnitCreateInterval,
        /// <summary>
        /// Equals 8, the count of parameters before it, and follows along when one is added above
        /// it.
        /// </summary>
        AddParam_Max,
    }
}

public static partial class BtlLogicEnum
{
    public enum CardTypeID : sbyte
    {
        /// <summary>
        /// Needs the signed underlying type. Zero is a real card type, CardType_Unit, so cleared
        /// memory doesn't read as invalid; the enums below that start at -1 behave the same way.
        /// </summary>
        CardType_Invalid = -1,
        CardType_Unit,
        CardType_Building,
        CardType_Spell,
        CardType_Draw,
    }
}

public static partial class BtlLogicEnum
{
    public enum UnitTypeID : sbyte
    {
        UnitType_Invalid = -1,
        UnitType_Unit,
        UnitType_Building,
    }
}

public static partial class BtlLogicEnum
{
    public enum ActiveAreaID : sbyte
    {
        Area_Invalid = -1,
        Area_Ground,
        Area_Air,
        Area_Free,
    }
}

public static partial class BtlLogicEnum
{
    public enum AttackNumID : sbyte
    {
        AtkNum_Invalid = -1,
        AtkNum_Single,
        AtkNum_Group,
    }
}

public static partial class BtlLogicEnum
{
    public enum AttackTypeID : sbyte
    {
        AtkType_Invalid = -1,
        AtkType_Attacker,
        AtkType_Shooter,
    }
}

public static partial class BtlLogicEnum
{
    public enum AttackAreaID : sbyte
    {
        AtkArea_Invalie = -1,
        AtkArea_Ground,
        AtkArea_Air,
        /// <summary>
        /// Number 2 means both ground and air here, while 2 in ActiveAreaID is Area_Free; only
        /// ground and air have equal numbers in both enums.
        /// </summary>
        AtkArea_GroundAir,
    }
}

public static partial class BtlLogicEnum
{
    public enum AttackTgtID : sbyte
    {
        AtkTgt_Invalid = -1,
        AtkTgt_UnitBuilding,
        AtkTgt_Building,
    }
}

public static partial class BtlLogicEnum
{
    public enum BulletEffectiveType : sbyte
    {
        BulletEffType_Invalid = -1,
        /// <summary>
        /// This extra zero member moves the effects up by one against BulletEffective: freeze is 2
        /// here and 1 there, so a direct cast between the two picks the wrong effect.
        /// </summary>
        BulletEffType_None,
        BulletEffType_Stan,
        BulletEffType_Freeze,
        BulletEffType_Slow,
        BulletEffType_KnockBack,
    }
}

public static partial class BtlLogicEnum
{
    public enum BulletEffective : sbyte
    {
        BulletEff_Invalid = -1,
        BulletEff_Stan,
        BulletEff_Freeze,
        BulletEff_Slow,
        BulletEff_KnockBack1,
        /// <summary>
        /// Number 4. Both knock-back members, 3 and 4, face the single BulletEffType_KnockBack,
        /// also 4, so adding one converts only the members up to BulletEff_KnockBack1.
        /// </summary>
        BulletEff_KnockBack2,
    }
}

public static partial class BtlLogicEnum
{
    /// <summary>Members are bit positions.</summary>
    public enum AttackFlag : byte
    {
        /// <summary>
        /// Being positions, flags combine by shifting: near with draw break is (1 &lt;&lt; 0) | (1
        /// &lt;&lt; 2) = 5.
        /// </summary>
        AtkFlag_Near,
        AtkFlag_Long,
        AtkFlag_DrawBreak,
        AtkFlag_Ground,
    }
}

public static partial class BtlLogicEnum
{
    public enum RegistStatus : byte
    {
        Regist_None,
        Regist_Reserve,
        Regist_Done,
    }
}

public static partial class BtlLogicEnum
{
    public enum Dir : byte
    {
        /// <summary>
        /// Directions run clockwise in eighths of a turn, so the opposite is (d + 4) % 8:
        /// Dir_UpRight, 1, gives 5, Dir_DownLeft.
        /// </summary>
        Dir_Up,
        Dir_UpRight,
        Dir_Right,
        Dir_DownRight,
        Dir_Down,
        Dir_DownLeft,
        Dir_Left,
        Dir_UpLeft,
    }
}
