using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>A mission of a sheet. Once its day has come, it leads to where it can be done.</summary>
public sealed class TearoffMissionContent : MissionItemNormal
{
    /// <summary>Lies over what belongs to a day that is still to come.</summary>
    internal static readonly Color DisenableColor = Color.Rgb(0xD9D2E4);

    private readonly Func<long> _today;
    private readonly VexoUICanvasGroupColor _canvasGroupColor = new();
    private readonly Label _textInfo = new()
    {
        Stretch = 0, Font = Fonts.Caption, Fit = (15, Fonts.Caption.Size), Alignment = Anchor.MiddleCenter,
    };
    private readonly OvButton _jumpButton;
    private MstWebLinkTypeRecord? _mstWebLinkTypeRecord;

    /// <param name="today">The days of the sheet that are open.</param>
    public TearoffMissionContent(Func<long> today)
    {
        _today = today;
        _jumpButton = new OvButton("", ButtonLook.Milk, Jump) { Stretch = 0 };
        With = [_canvasGroupColor];
        ButtonRoot.Add(_jumpButton);
        ButtonRoot.Add(_textInfo);
    }

    public override void Init(MissionData data)
    {
        base.Init(data);
        var row = MasterdataManager.Get<MstTearoffMissionRecord>().FindByMissionId(data.MissionId).FirstOrDefault();
        var isOpen = row is null || row.Days <= _today();
        _textInfo.IsShown = !isOpen;
        _textInfo.Text = isOpen ? "" : Message.Get(MstMessageEnum.EnableChallengeDayCount, row!.Days);
        _canvasGroupColor.Color = isOpen ? Color.White : DisenableColor;
        ShowJump(isOpen && Status == MissionClearStatus.Inprogress ? row?.GetLinkType() : null);
        IsGetShown = Status == MissionClearStatus.Clear;
    }

    private void ShowJump(MstWebLinkTypeRecord? link)
    {
        _mstWebLinkTypeRecord = link;
        _jumpButton.IsShown = link is not null;
        _jumpButton.Text = link?.ButtonName ?? "";
    }

    private void Jump()
    {
        if (_mstWebLinkTypeRecord is { } link)
            Ways.To?.Follow((MstWebLinkTypeEnum)link.Id);
    }
}
