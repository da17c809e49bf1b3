/*
 * Builds the window's fixed parts and decides by State which of them are seen. The constructor
 * creates the whole tree once; afterwards ShowView only switches parts on and off, called by the
 * opening methods and by CreateRoom. _announce and _userInfo share one panel, so at most one of
 * them may be shown at a time.
 */
namespace Qel.Client.App.RoomMatch;

public sealed partial class RoomMatchMain
{
    private const float Wide = 840;

    private readonly Row _announce;
    private readonly SetUp _setUp = new();
    private readonly UserInfo _userInfo = new() { IsShown = false };
    private readonly BattleStartButton _createRoomButton = new(Message.Get(MstMessageEnum.Message_00126), Art.IconRoom);
    private readonly BattleStartButton _battleStartButton = new(Message.Get(MstMessageEnum.Message_00135), Art.IconRival);
    private readonly OvButton _teamShareButton;

    public RoomMatchMain()
    {
        _createRoomButton.ButtonEvent += OnPushCreateButton;
        _battleStartButton.ButtonEvent += OnPushBattleStart;
        // Made here and not in the field's initializer, since an initializer can't refer to the
        // instance method OnPushTeamShareButton.
        _teamShareButton = new OvButton(Words.Of("チームを さそう"), ButtonLook.Sky, OnPushTeamShareButton)
        {
            Icon = Art.IconTeam, Width = 300, Height = 84,
        };
        _announce = new Row
        {
            Stretch = 0, Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Image(Art.RoundSky) { Width = 48, Height = 48, Children = [new Image(Art.IconInfo) { Stretch = 6 }] },
                new Label(Message.Get(MstMessageEnum.Message_00141)) { Font = Fonts.Body, Wraps = true },
            ],
        };
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Center,
            Children =
            [
                new Panel { Width = Wide, Height = 92, Children = [_announce, _userInfo] },
                _setUp,
                new Row
                {
                    Height = 84, Gap = 16, Pack = Align.Center,
                    Children = [_teamShareButton, _createRoomButton, _battleStartButton],
                },
            ],
        };
    }

    private void ShowView(State state)
    {
        _userInfo.IsShown = state is State.EntryWait or State.SparringEntryWait;
        _announce.IsShown = _teamShareButton.IsShown = state == State.Setting;
        // Each call hides both main buttons, so a caller that needs one must show it after
        // ShowView, as OpenRoomMatchCreate and ShowRoom do.
        _createRoomButton.IsShown = _battleStartButton.IsShown = false;
        // A player whose TeamId isn't above 0 sees the button but can't use it.
        _teamShareButton.SetEnable(UserDataSingleton.Instance.userData.TeamId > 0);
    }
}
