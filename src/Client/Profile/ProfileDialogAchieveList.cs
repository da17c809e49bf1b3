/*
 * Lists titles six to a page, lets the player mark one that he owns and sends it to the server on
 * OK. Init orders the titles and sets up the scroller, whose page changes refill the same six
 * icons. A title's seq is its index in _seqId2TitleId; page and place on the page follow from it
 * by division by ICON_NUM. A tap only changes _lastFocusedTitleId; OnPushOk starts Save when that
 * differs from the title shown at first.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Here the player chooses the title that he shows, and learns how to win the others.</summary>
public sealed class ProfileDialogAchieveList : DialogContents
{
    private const int ICON_NUM = 6;
    private const int Columns = 2;
    private const float Scale = 1.2f;

    private readonly AchieveIcon[] _iconList =
        [.. Enumerable.Range(0, ICON_NUM)
            .Select(_ => new AchieveIcon { Width = AchieveIcon.PlateWidth * Scale, Height = AchieveIcon.PlateHeight * Scale })];

    private readonly ListScroller _scroller;
    private readonly Image _selectMarkerTf = new(Art.Marker) { Stretch = -4, IsShown = false };
    private TitleDataModel[] _achieveList = [];
    /// <summary>
    /// Title ids in display order, owned and missing ones alike; the index is the seq that the
    /// icons carry.
    /// </summary>
    private long[] _seqId2TitleId = [];
    private long _initialiSelectedId;
    private long _lastFocusedTitleId;
    private Action? _achieveUpdareResponseCallback;
    private RoutineHandle? _saving;

    public ProfileDialogAchieveList()
    {
        (Width, Height) = (1000, 600);
        _scroller = new ListScroller
        {
            ScrollWidth = 460,
            Sheet = new Engine.Grid
            {
                Columns = Columns,
                CellSize = new(AchieveIcon.PlateWidth * Scale, AchieveIcon.PlateHeight * Scale),
                Spacing = new(24, 16), Align = Anchor.MiddleCenter, Children = _iconList,
            },
        };
        Layout = new Column { Padding = WindowLook.PageWithButtons with { Top = 84 }, Align = Align.Stretch, Children = [_scroller] };
        Add(_selectMarkerTf);
    }

    /// <param name="titleId">The one that he shows; 0 for none.</param>
    /// <param name="callback">Called when the server has the new one.</param>
    public void Init(long titleId, Action? callback)
    {
        _achieveList = DataManager.Instance.User?.Titles ?? [];
        _achieveUpdareResponseCallback = callback;
        _initialiSelectedId = titleId;
        _lastFocusedTitleId = titleId;
        _seqId2TitleId = TitleOrder.List(
            MasterdataManager.All<MstAchieveRecord>(), MasterdataManager.All<MstAchieveGroupRecord>(),
            _achieveList.Select(title => title.TitleId).ToHashSet());
        foreach (var icon in _iconList)
            icon.AttachButton(OnClick, _scroller.Touch);
        // Rounds up: 6 titles make one page, 7 make two. The lists are filled before this, because
        // OnChangePage reads them.
        _scroller.Init((_seqId2TitleId.Length + ICON_NUM - 1) / ICON_NUM, OnChangePage);
    }

    public void OnClick(long seqId)
    {
        var title = _seqId2TitleId[seqId];
        // An owned title becomes the choice; for another one a popup at its icon tells the
        // condition, and the choice stays.
        if (Find(title) is not null)
        {
            _lastFocusedTitleId = title;
            ShowMarker();
            return;
        }

        var condition = MasterdataManager.Get<MstAchieveRecord>(title)?.Conditionstext ?? "";
        CommonPopupWindowManager.Instance.Create(
            () => new AchieveConditionPopup(),
            _iconList[seqId % ICON_NUM].Rect,
            popup => popup.Init(Message.Get(MstMessageEnum.AchieveAcquisitionCondition), condition),
            topOfHierarchy: true);
    }

    public void OnChangePage(int pageNum)
    {
        foreach (var (place, icon) in _iconList.Index())
        {
            var seq = place + pageNum * ICON_NUM;
            // With 8 titles, page 1 fills places 0 and 1 with seq 6 and 7 and hides the other four
            // icons.
            icon.IsShown = seq < _seqId2TitleId.Length;
            if (icon.IsShown)
                icon.Init(seq, _seqId2TitleId[seq], Find(_seqId2TitleId[seq]) is not null, Find(_seqId2TitleId[seq])?.Count ?? 0);
        }

        ShowMarker();
    }

    /// <summary>
    /// True when there is nothing to save. Otherwise false, as Save closes the dialog itself once
    /// the server has accepted, and a refusal ends it before that.
    /// </summary>
    public override bool OnPushOk()
    {
        if (_lastFocusedTitleId == _initialiSelectedId)
            return true;

        // True when no save was started or the last one is over, so a second tap during a save
        // sends nothing.
        if (_saving is not { IsOver: false })
            _saving = StartRoutine(Save());
        return false;
    }

    private TitleDataModel? Find(long titleId) => Array.Find(_achieveList, title => title.TitleId == titleId);

    private void ShowMarker()
    {
        var seq = Array.IndexOf(_seqId2TitleId, _lastFocusedTitleId);
        // The check for -1 is needed: -1 / 6 is 0, which would pass for the first page, and the
        // index below would be negative. Seq 8 belongs to page 1, place 2.
        _selectMarkerTf.IsShown = seq >= 0 && seq / ICON_NUM == _scroller.PageNumber;
        if (_selectMarkerTf.IsShown)
            _iconList[seq % ICON_NUM].Add(_selectMarkerTf);
    }

    private IEnumerator Save()
    {
        var call = DataManager.Instance.SendSetUserProfile(ProfileType.TitleId, _lastFocusedTitleId.ToString(CultureInfo.InvariantCulture));
        yield return call;
        if (call.IsRefused)
        {
            yield return this.TellUnsaved(call.Refusal);
            yield break;
        }

        // The user data is fetched anew before the callback, so that whoever is called can read
        // the new title.
        yield return DataManager.Instance.SendGetUserData();
        _achieveUpdareResponseCallback?.Invoke();
        Close();
    }
}
