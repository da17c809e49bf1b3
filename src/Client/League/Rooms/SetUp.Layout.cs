/*
 * Builds the row of three setting buttons: map, rule and watchers. Each is a nested Data, which
 * makes its own OvButton and exposes setters for what may change later. SetUp.Init and the Show
 * methods go through those setters, except for the map, whose choice is shown by _mapImage itself.
 * Inside SetUp the plain name Data means this nested class, so the room's settings must be written
 * as RoomMatchMain.Data.
 */
namespace Qel.Client.App.RoomMatch;

public sealed partial class SetUp
{
    private readonly CommonMapIcon _mapImage = new() { EnableSelect = false };
    private readonly Data _mapData;
    private readonly Data _ruleData;
    private readonly Data _watchData;

    public SetUp()
    {
        // The button holds the very element in _mapImage, so a later SetIcon on the field changes
        // the picture in it.
        _mapData = new(Message.Get(MstMessageEnum.LeagueMapInfo), _mapImage);
        _ruleData = new(Message.Get(MstMessageEnum.Message_00164), Picture(Art.IconGear));
        _watchData = new(Message.Get(MstMessageEnum.Message_00162), Picture(Art.IconLive));
        Layout = new Row { Gap = 16, Children = [_mapData.OvButton, _ruleData.OvButton, _watchData.OvButton] };
    }

    private static Image Picture(Sprite icon) => new(icon) { Width = 104, Height = 104 };

    /// <summary>One of the settings.</summary>
    private sealed class Data
    {
        private readonly Label _settingTitle = new(Message.Get(MstMessageEnum.Message_00143)) { Font = Fonts.Caption, Height = 28 };
        /// <summary>
        /// Placed in the tree only when the picture isn't a CommonMapIcon; on the map's button a
        /// SettingName would not be seen.
        /// </summary>
        private readonly Label _settingName = new()
        {
            Font = Fonts.Strong, Width = 220, Height = 34, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
        };

        public Data(string title, Element picture) => OvButton = new OvButton(ButtonLook.Milk)
        {
            Width = 268, Height = 300,
            Contents = new Column
            {
                Gap = 8, Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    new Label(title) { Font = Fonts.Caption, Height = 28 },
                    picture,
                    .. picture is CommonMapIcon ? [] : (Element[])[_settingName],
                    _settingTitle,
                ],
            },
        };

        public OvButton OvButton { get; }

        /// <summary>The player can change it.</summary>
        public bool IsOpen { set => _settingTitle.IsShown = value; }

        public string SettingName { set => _settingName.Text = value; }
    }
}
