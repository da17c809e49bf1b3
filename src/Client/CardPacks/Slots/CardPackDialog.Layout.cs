/*
 * Builds each element of the window once, in the constructor, and hides what some forms do
 * without. The Init methods then show what their form needs: a player's pack gets the rest time
 * and buttons, the bonus counter its missing wins or its button, a team's trophy its progress. For
 * a player's pack ReCalcTime goes on to switch the buttons and rewrite the time about once a
 * second, while the elements themselves stay the same.
 */
namespace Qel.Client.App;

public sealed partial class CardPackDialog
{
    private readonly CardPackContents _contents = new() { Width = 912 };
    private readonly TrophyProgress _trophy = new() { IsShown = false };
    private readonly Animator _timer = new();
    /// <summary>
    /// SetBoost shows it, but it lies in _time, so it goes with the numbers once the pack is ready.
    /// </summary>
    private readonly Image _boostTimer = new(Art.IconBoot) { Width = 34, Height = 34 };
    private readonly Label _remainTimeText = new() { Font = Fonts.Tag };
    /// <summary>
    /// Pairs with _units by index: SetTime writes 2 h 5 min as 2 and 5, and empties place 1 when
    /// just seconds are left.
    /// </summary>
    private readonly Label[] _numbers = [new() { Font = Fonts.Title }, new() { Font = Fonts.Title }];
    private readonly Label[] _units = [new() { Font = Fonts.Tag }, new() { Font = Fonts.Tag }];
    private readonly Row _time;
    private readonly Row _restTime;
    private readonly Row _nullBattleBonus;
    private readonly Label _battleBonusCount = new() { Font = Fonts.Title };
    private readonly Label _crystalText = new() { Font = Fonts.Label, MinSize = new(62, 0) };
    private readonly Row _buttons;
    private readonly OvButton _buttonBeginOpen;
    private readonly OvButton _buttonOpenNow;
    private readonly OvButton _buttonOpen;
    private readonly OvButton _buttonOpenVip;
    private readonly OvButton _buttonOpenBattleBonus;

    public CardPackDialog()
    {
        _buttonBeginOpen = MakeButton("ひらきはじめる", ButtonLook.Gold, BeginOpen);
        _buttonBeginOpen.Icon = Art.IconClock;
        _buttonOpenNow = MakeButton("いますぐ ひらく", ButtonLook.Gold, OpenNow, width: 350);
        _buttonOpenNow.Add(new Row
        {
            Gap = 2, Align = Align.Center,
            Children = [new Image(Art.IconCrystal) { Width = 40, Height = 40 }, _crystalText],
        });
        // Of the overloads named Open, the Action takes the one without parameters. It checks the
        // crystals while State is Opening, so a ready pack isn't held back by its price.
        _buttonOpen = MakeButton("ひらく！", ButtonLook.Leaf, Open);
        _buttonOpenVip = MakeButton("金のカギで ひらく", ButtonLook.Sky, OpenVip, width: 260);
        _buttonOpenVip.Icon = Art.IconGoldKey;
        _buttonOpenBattleBonus = MakeButton("ひらく！", ButtonLook.Leaf, OpenBattleBonus);
        var clock = new Image(Art.IconClock) { Width = 48, Height = 48, With = [_timer] };
        // ReCalcTime plays these states by name, so "Wait" and "Run" must stay the same in both
        // places.
        _timer.States = new() { Start = "Wait", ["Wait"] = Motions.Still, ["Run"] = Motions.Swing(8, 1) };
        _time = new Row { Gap = 4, Align = Align.End, Children = [_numbers[0], _units[0], _numbers[1], _units[1], _boostTimer] };
        _restTime = MakeNote([clock, new Column { Align = Align.Start, Children = [_remainTimeText, _time] }]);
        _nullBattleBonus = MakeNote([
            new Image(Art.IconRival) { Width = 44, Height = 44 },
            new Words("のこりの勝ち数") { Font = Fonts.Tag },
            _battleBonusCount,
        ]);
        OvButton[] buttons = [_buttonOpenVip, _buttonBeginOpen, _buttonOpenNow, _buttonOpen, _buttonOpenBattleBonus];
        _buttons = new Row { Gap = 16, Grow = 1, Pack = Align.End, Align = Align.Center, Children = buttons };
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Stretch,
            Children = [_contents, _trophy, new Row { Gap = 16, Align = Align.Center, Children = [_restTime, _nullBattleBonus, _buttons] }],
        };
        // Each button is hidden by itself as well as the row around them. ReCalcTime never touches
        // the bonus button, so it would otherwise stand beside the others as soon as Init shows
        // the row for a player's pack.
        foreach (var part in (Element[])[_restTime, _nullBattleBonus, _buttons, .. buttons])
            part.IsShown = false;
    }

    private static OvButton MakeButton(string text, ButtonLook look, Action open, float width = 290) =>
        new(Words.Of(text), look, open) { Width = width, Height = 84 };

    private static Row MakeNote(Element[] parts) => new()
    {
        Back = Art.NightTag, Height = 76, Padding = new Border(18, 6, 22, 8),
        Gap = 8, Align = Align.Center, Children = parts,
    };
}
