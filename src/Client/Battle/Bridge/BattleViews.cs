/*
 * Keeps one view for each tower, cannon and unit that the work memory has in use. After every
 * cycle Update walks the players, creates missing views, hands over the new records and asks those
 * to die whose record was switched off. New units leave their placement's number in two shared
 * sets; the check of the placements that follows takes it out again to show the timer and note the
 * card. During a re-run no views are touched and only used cards are noted; the next Update then
 * brings the views up to the new state.
 */
namespace Qel.Client.App;

/// <summary>Brings the views into line with the work memory: towers, cannons, units.</summary>
internal sealed partial class BattleViews(BattleLogicManager logic)
{
    /// <summary>Placements whose units have come, but whose card hasn't been noted as used.</summary>
    private readonly HashSet<int> _dispositionRegistIdList = [];

    /// <summary>Placements whose units wait for their start, but whose timer isn't shown yet.</summary>
    private readonly HashSet<int> _unittimerRegistIdList = [];

    /// <summary>After each cycle: makes the views that are missing and hands everyone his record.</summary>
    public void Update()
    {
        GameManager.Instance.InitUpdateFlag();
        // Both teams' first players come before the second ones. Within a player the order
        // matters: units fill the sets that the placements empty, and shots look up the views of
        // their shooters.
        foreach (var slot in PlayerSlots())
        {
            for (var team = 0; team < 2; team++)
            {
                // Towers and cannons belong to the team, so they are handled only once per cycle,
                // with its first player.
                if (slot == 0)
                    CheckTeamData(ref logic.Work.team[team]);
                ref var player = ref logic.Work.team[team].players[slot];
                CheckUnitBase(ref player);
                CheckDispositions(ref player);
                CheckBulletBase(ref player);
                CheckDrawBulletBase(ref player);
            }
        }

        GameManager.Instance.CleanUpSceneObject();
    }

    /// <summary>After each cycle of a re-run only the cards that were used are noted.</summary>
    public void NoteUsedCards()
    {
        // Reads the placements directly rather than through the sets, since a re-run creates no
        // units that could fill them.
        foreach (var slot in PlayerSlots())
        {
            for (var team = 0; team < 2; team++)
            {
                foreach (ref var placement in logic.Work.team[team].players[slot].dispositionReserve[..])
                    AddUseCard(placement);
            }
        }
    }

    /// <summary>A re-run meets the same placements again. Timers still to be shown stay.</summary>
    public void Forget() => _dispositionRegistIdList.Clear();

    /// <summary>
    /// The slots hold constants, so the span points to static data: it may be returned and costs no
    /// allocation.
    /// </summary>
    private ReadOnlySpan<int> PlayerSlots() => logic.Work.mode == BATTLE_MODE.Battle_2vs2 ? [0, 1] : [0];

    private void CheckTeamData(ref TeamData team)
    {
        foreach (ref var tower in team.minionBases[..])
        {
            if (tower.uniqueID > 0 && tower.towerID != 0)
                CheckTower(ref tower);
        }

        foreach (ref var cannon in team.cannons[..])
        {
            if (cannon.uniqueID > 0)
                CheckCannon(ref cannon);
        }
    }

    private void CheckTower(ref MinionBaseWork tower)
    {
        var view = GameManager.Instance.GetTowerBase(tower.uniqueID);
        // IsAlive accepts null, so one test covers a view that was never made and one that is
        // gone.
        if (tower.enable && !view.IsAlive())
            view = Create(tower);
        // A tower that was switched off still passes while its view stands: it gets its last
        // record and then the request to die. Once the view no longer stands, the record is
        // ignored.
        if (!view.IsAlive() || !(tower.enable || view.IsStanding))
            return;

        view.SetNextStatus(logic.UpdateSpeed, tower);
        AnnounceMinions(view);
        if (!tower.enable)
            view.ReqDead = true;
    }

    /// <summary>
    /// Asks the simulation in the name of the team's first player: team 1 gives player 2, the same
    /// numbering as in SetGameParam.
    /// </summary>
    private void AnnounceMinions(TowerBase tower)
    {
        var player = (PlayerType)(2 * (int)tower.Teamtype);
        if (tower.IsMinionNotice())
            tower.SetTimerSpeedRate(NativePlugin.GetTowerExcreteMinionIntervalRate(logic.WorkPtr, player, tower.UniqueId));
        if (!tower.IsMinionSally())
            return;

        // The number of minions has to be known first, because the query for their places takes
        // it.
        var count = NativePlugin.GetTowerExcreteMinionNum(logic.WorkPtr, player, tower.UniqueId);
        tower.SetMinionOmenGround(NativePlugin.GetTowerExcreteMinionPos(logic.WorkPtr, player, tower.UniqueId, count));
    }

    private void CheckCannon(ref CannonWork cannon)
    {
        var view = GameManager.Instance.GetCannonBase(cannon.uniqueID);
        if (cannon.enable && !view.IsAlive())
            view = Create(cannon);
        if (!view.IsAlive() || !(cannon.enable || view.IsStanding))
            return;

        view.SetNextStatus(logic.UpdateSpeed, cannon);
        if (!cannon.enable)
            view.ReqDead = true;
    }

    private void CheckUnitBase(ref PlayerData player)
    {
        foreach (ref var unit in player.unitBases[..])
        {
            if (unit.unitNo > 0)
                CheckUnit(ref player, ref unit);
        }
    }

    private void CheckUnit(ref PlayerData player, ref UnitBaseWork unit)
    {
        var view = GameManager.Instance.GetUnitBase(unit.unitNo);
        // A battle that was run anew may have given the number to another unit.
        if (view.IsAlive() && (view.UnitId != (MstUnitEnum)unit.unitID || view.Playertype != unit.playerType))
        {
            // With the view set to null, the lines below create the right unit within the same
            // cycle, or return if the record isn't in use.
            GameManager.Instance.TakeAway(view);
            view = null;
        }

        if (unit.enable && !view.IsAlive())
            view = Appear(unit);
        if (!view.IsAlive() || !(unit.enable || view.IsStanding))
            return;

        view.SetNextStatus(logic.UpdateSpeed, unit);
        // Only after SetNextStatus, and only for a unit still in use that asks for its line.
        if (unit.enable && view is UnitDrawBase drawing && drawing.NeedDrawDir())
            GetDrawDir(ref player, unit, drawing);
        if (!unit.enable)
            view.ReqDead = true;
    }

    /// <summary>A unit seen for the first time. One that is dead already is not shown, but its card was used.</summary>
    private UnitBase? Appear(in UnitBaseWork unit)
    {
        // Comes before the test for death, so that the card of a unit that died unseen is noted
        // too. Units of one card share the number: three that appear together with registerID 7
        // leave a single entry.
        _dispositionRegistIdList.Add(unit.registerID);
        if (unit.state == UnitState.UnitState_Dead)
            return null;

        // A unit first seen in a later state, as can happen after a re-run, gets no timer.
        if (unit.state == UnitState.UnitState_StartWait)
            _unittimerRegistIdList.Add(unit.registerID);
        return Create(unit);
    }

    private void CheckDispositions(ref PlayerData player)
    {
        foreach (ref var placement in player.dispositionReserve[..])
        {
            // Remove answers true only if the number was there, so timer and card are each handled
            // once per entry. A number without a matching placement stays for a later cycle.
            if (_unittimerRegistIdList.Remove(placement.registerID))
                PlayUnitTimer(placement);
            if (_dispositionRegistIdList.Remove(placement.registerID))
                AddUseCard(placement);
        }
    }

    private static void PlayUnitTimer(in DispositionReserve placement)
    {
        // The level doesn't matter here; the card only serves to find its deploy record and
        // whether it is a building.
        var card = new CardBase.Data((MstCardEnum)placement.cardID, 1);
        if (!UnitTimerManager.Exists || card.MstDeployRecord is not { } deploy)
            return;

        // A little to the viewer's left; only the visitor's buildings have theirs in the middle.
        var isInMiddle = card.IsUnitTypeBuilding && GameManager.GetTeamType(placement.playerType) == TeamType.TType_Visitor;
        // The sign follows the viewer's direction: Z = 1 gives -0.5 and Z = -1 gives 0.5, so it is
        // the same side on either screen.
        var aside = isInMiddle ? 0 : GameManager.GetTeamDirection(GameManager.Instance.MyTeam).Z * -0.5f;
        UnitTimerManager.Instance.Play(placement.pos.OnField(1) + new Vector3(aside, 0, 0), placement.playerType, deploy.ActivateTime);
    }

    private static void AddUseCard(in DispositionReserve placement)
    {
        // A cardID of 0 stands for no card, so such a slot is passed over.
        if (placement.cardID != 0)
            PlayerManager.Instance.AddUseCard(placement.playerType, (MstCardEnum)placement.cardID);
    }

    /// <summary>Gives a drawing unit the line that it draws.</summary>
    private static void GetDrawDir(ref PlayerData player, in UnitBaseWork unit, UnitDrawBase view)
    {
        foreach (ref var draw in player.draw[..])
        {
            // The direction runs from the first point to the second, so fewer than two points give
            // none. With exactly two, the second is also the last.
            if (!IsRunningDraw(draw, view.UnitNo, unit.draw.registID) || draw.pointNum < 2)
                continue;

            var (first, second, last) = (draw.linePoint[0], draw.linePoint[1], draw.linePoint[draw.pointNum - 1]);
            view.SetDrawDir(second.OnField() - first.OnField());
            view.SetDrawPos(first.OnField(), last.OnField());
        }
    }

    /// <summary>
    /// Both numbers must match, as a unit can have another draw in the list. The draw shots use
    /// this test as well, to find their target.
    /// </summary>
    private static bool IsRunningDraw(in DrawReserve draw, int unitNo, int registId) =>
        draw.isReserve && draw.state == DRAW_STATE.Draw_Attack && draw.unitNo == unitNo && draw.registerID == registId;

    // A model that can't be made leaves the object without a view; the next cycle tries again.
    private static TowerBase? Create(in MinionBaseWork tower)
    {
        var model = UnitCreateManager.TowerInstantiate(tower.teamType, (MstTowerEnum)tower.towerID);
        if (!model.IsAlive())
            return null;

        var view = UnitCreateManager.TowerSetUpBattle(model, tower.teamType, tower.spTowerID > 0);
        view.Init(tower);
        GameManager.Instance.TowerList.Add(view);
        return view;
    }

    private static CannonBase? Create(in CannonWork cannon)
    {
        var model = UnitCreateManager.CannonInstantiate((TeamType)cannon.teamType, (MstCannonEnum)cannon.cannonID);
        if (!model.IsAlive())
            return null;

        var view = UnitCreateManager.CannonSetUpBattle(model);
        view.Init(cannon);
        GameManager.Instance.CannonList.Add(view);
        return view;
    }

    private static UnitBase? Create(in UnitBaseWork unit)
    {
        var id = (MstUnitEnum)unit.unitID;
        var model = UnitCreateManager.UnitInstantiate(id);
        if (!model.IsAlive())
            return null;

        // The model is known to be alive here; a null from the step before has already ended the
        // method, and nothing was added to the list.
        var view = UnitCreateManager.UnitSetUpBattle(
            model, unit.playerType, id, unit.Has(UnitFlagType.UnitFlag_ShieldUnit), (MstCardEnum)unit.cardID);
        view.Init(unit);
        GameManager.Instance.UnitList.Add(view);
        return view;
    }
}
