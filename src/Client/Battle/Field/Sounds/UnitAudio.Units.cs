using System.Globalization;

namespace Qel.Client.App;

/// <summary>Sounds with which units arrive, and the one that rises with each hit of a draw.</summary>
public sealed partial class UnitAudio
{
    private readonly HashSet<(MstCardEnum Card, MstUnitEnum Unit, PlayerType Player)> _summonSE = [];
    private OvSePlayer? _hitCombo;

    /// <summary>Units that one card brings together sound once.</summary>
    public void SummonSE(MstCardEnum cardid, MstUnitEnum unitid, PlayerType pt, Vector2 pan)
    {
        if (!_summonSE.Add((cardid, unitid, pt)) || MasterdataManager.Get<MstUnitRecord>((int)unitid) is not { } record)
            return;

        var isMinion = unitid is MstUnitEnum.MINIONS or MstUnitEnum.SOLDIER;
        if (pt == GameManager.Instance.MyPlayerType && !isMinion)
        {
            PlaySe(
                record.UnitType == MstUnitTypeEnum.BUILDING ? Audio.SeConstants.se_btl_summon_house
                : record.DrawId != 0 ? Audio.SeConstants.se_btl_summon_draw
                : Audio.SeConstants.se_btl_summon_unit,
                pan);
        }

        if (!string.IsNullOrEmpty(record.SummonSe))
            PlaySe(record.SummonSe, pan);
    }

    /// <summary>Once a frame, before the views are updated.</summary>
    public void ClearSeList() => _summonSE.Clear();

    public void PlayHitComboSe(int hitCount)
    {
        var level = hitCount switch { <= 3 => 1, <= 7 => 2, _ => 3 };
        _hitCombo?.SetSelectorLabel("hit_combo", level.ToString(CultureInfo.InvariantCulture));
        _hitCombo?.Play("se_btl_hit_combo");
    }
}
