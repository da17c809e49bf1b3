/*
 * Makes a label for each MP change on the canvas layer of the team concerned and remembers it, so
 * that the labels can be hidden or shown together. The public creators differ only in whether the
 * label is given a place on the field. Labels that have ended are dropped from the list when the
 * next one is made.
 */
namespace Qel.Client.App;

/// <summary>Makes the labels for MP that are got and spent.</summary>
public sealed class UnitMpManager : SingletonBehaviour<UnitMpManager>
{
    private readonly Template<UiUnitMp> _unitMp = new(() => new());
    private readonly List<UiUnitMp> _uiUnitMpList = [];

    /// <summary>The caller moves it himself.</summary>
    public UiUnitMp CreateUnitMp(Vector3 pos, TeamType teamType, int mp) => CreateUnitMp(pos, teamType, mp, isUpdatePos: false);

    /// <summary>It stays over a place on the field.</summary>
    public UiUnitMp CreateUnitMpUpdatePos(Vector3 wpos, TeamType teamType, int mp) => CreateUnitMp(wpos, teamType, mp, isUpdatePos: true);

    public UiUnitMp CreateUnitMp(Vector3 wpos, TeamType teamType, int mp, bool isUpdatePos)
    {
        var layer = FieldPlace.LayerOf(teamType);
        var label = _unitMp.Create(BattleUiManager.Instance.GetCanvasLayer(layer));
        label.Init(mp, GameManager.Instance.GetColor(teamType));
        if (isUpdatePos)
            label.SetWorldPos(wpos, layer);
        _uiUnitMpList.RemoveAll(other => !other.IsAlive());
        _uiUnitMpList.Add(label);
        return label;
    }

    public void SetActiveUi(bool value)
    {
        // Ended labels stay listed until the next creation, so they have to be skipped here.
        foreach (var label in _uiUnitMpList.Where(label => label.IsAlive()))
            label.IsShown = value;
    }
}
