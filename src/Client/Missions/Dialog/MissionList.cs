using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>Missions, a row for each. Rows that come anew slide in.</summary>
public class MissionList : QelElement
{
    private readonly EndlessGrid _endlessGrid;
    private HashSet<long> _newMissionDatas = [];
    private bool _isInit;

    public MissionList() : this(() => new MissionItemNormal())
    {
    }

    /// <param name="make">Makes a row.</param>
    protected MissionList(Func<MissionItemNormal> make)
    {
        _endlessGrid = new EndlessGrid<MissionItemNormal>(Make, Show)
        {
            FillsWidth = true, Spacing = new(0, MissionItemNormal.Gap),
            PaddingEnd = new(0, -MissionItemNormal.Gap),
        };
        Layout = _endlessGrid;

        MissionItemNormal Make()
        {
            var item = make();
            item.OnClaim += mission => OnClickGet?.Invoke(mission);
            return item;
        }
    }

    /// <summary>Gets the mission that the player claims.</summary>
    public event Action<long>? OnClickGet;

    public MissionData[] MissionDatas { get; private set; } = [];

    /// <summary>Shows missions in their order. The list stays where the player has scrolled it.</summary>
    public virtual void Init(MissionData[] missionDatas)
    {
        _newMissionDatas = _isInit
            ? [.. missionDatas.Select(mission => mission.MissionId).Except(MissionDatas.Select(mission => mission.MissionId))]
            : [];
        MissionDatas = missionDatas;
        _endlessGrid.SetMaxItemCount(missionDatas.Length, moveTop: !_isInit);
    }

    /// <summary>The rows that show a mission now, from above.</summary>
    public IEnumerable<MissionItemNormal> GetItems() =>
        _endlessGrid.GetItemList().Select(row => row.SceneObject).Where(row => row.IsActive)
            .Select(row => row.Get<MissionItemNormal>()!); // the grid makes no others

    /// <summary>Forgets the missions: the next ones begin at the top.</summary>
    public void ClearMissionData()
    {
        (MissionDatas, _isInit) = ([], false);
        _endlessGrid.MaxItemCount = 0;
    }

    /// <summary>The first rows come when the list has its size. What the player scrolls to later was there before.</summary>
    protected override void OnUpdate()
    {
        _isInit |= _endlessGrid.GetItemList().Count > 0;
        _newMissionDatas.Clear();
    }

    private void Show(MissionItemNormal item, int index)
    {
        if (index >= MissionDatas.Length)
            return;

        item.Init(MissionDatas[index]);
        if (!_isInit)
            item.PlayInit();
        else if (_newMissionDatas.Contains(MissionDatas[index].MissionId))
            item.PlayIn();
    }
}
