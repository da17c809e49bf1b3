/*
 * Builds the settings window from the table _settings. The constructor makes a row for each entry
 * that IsOffered lets through; MakeRow joins title, controls and picture button, and MakeControls
 * picks the kind of control. Each control starts from the value that ChoiceOf, SwitchOf or
 * VolumeOf reads, and is entered in _settingList with the action that stores it. Closing runs
 * these actions, so a setting without a row stays as it is.
 */
using static Qel.Client.App.TutorialManager;

namespace Qel.Client.App;

public sealed partial class OptionDialogSetting
{
    private const float TitleWidth = 290;
    private const float SliderWidth = 330;

    /// <summary>
    /// The rows, from above. The labels are split at their commas: a switch or slider row needs one
    /// for each option, in the same order, while a toggle row has one option and its labels are the
    /// answers. ChoiceOf turns their places into enum values, so the answers must follow the order
    /// of the enum.
    /// </summary>
    private static readonly SettingInfo[] _settings =
    [
        new("画面のきれいさ", SettingType.Toggle, "軽い,ふつう,きれい", OptionType.GraphicSpec) { Picture = Picture.SettingQuality },
        new("スタジアム", SettingType.Switch, "ホームの 後ろに 出す", OptionType.EnableStadiumModel) { Picture = Picture.SettingMenu3D },
        new("ドローえんしゅつ", SettingType.Switch, "じぶんの ドローを カメラで 追う", OptionType.EnableDrawCamera) { Picture = Picture.SettingBattleEffect },
        new("音量", SettingType.Slider, "音楽,こうかおん,声", OptionType.BgmVolume, OptionType.SeVolume, OptionType.VoiceVolume),
        new("バトルガイド", SettingType.Switch, "バトル中に ヒントを 出す", OptionType.EnableBattleGuide),
        new("通知", SettingType.Switch, "宝箱が ひらくころに 知らせる", OptionType.EnableNotification),
        new("ほかの人の 絵", SettingType.Switch, "とうこうされた 絵を かくす", OptionType.EnableUserSettingIcon),
        new("観戦の 画面", SettingType.Toggle, "いつもの 画面,まわせる 画面", OptionType.CameraMode) { Remark = "えらぶと せっていを とじます" },
        new("言語", SettingType.Toggle, "日本語,English", OptionType.Language) { Remark = "せっていを とじると かわります" },
    ];

    public OptionDialogSetting()
    {
        (Width, Height) = (980, 640);
        Layout = new Column
        {
            Padding = WindowLook.Page, Align = Align.Stretch,
            Children =
            [
                new ScrollView
                {
                    Grow = 1, Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar(),
                    Content = new Column
                    {
                        Gap = 8, Padding = new Border(4, 10), Align = Align.Stretch,
                        Children = [.. _settings.Where(IsOffered).Select(MakeRow)],
                    },
                },
            ],
        };
        // Has to come after the layout, whose rows fill _settingList: it locks the stadium and
        // draw switches if the saved graphics are the lightest. The warning flag is still false
        // here, so opening the window shows no message.
        OnValueChangedGraphicSpec((int)GameSetting.GraphicSpec);
        _showDrawShotWarning = true;
    }

    /// <summary>Who hasn't agreed to reminders isn't asked for them again.</summary>
    private static bool IsOffered(SettingInfo info) =>
        info.Options[0] != OptionType.EnableNotification || !GdprManager.FunctionalRestriction;

    private Row MakeRow(SettingInfo info)
    {
        var title = new Column
        {
            Width = TitleWidth, Gap = 2, Align = Align.Stretch,
            Children = [new Words(info.Title) { Font = Fonts.Strong, Wraps = true }],
        };
        if (info.Remark.Length > 0)
            title.Add(new Words(info.Remark) { Font = Fonts.Caption, Wraps = true });
        return new Row
        {
            Back = Art.Slip, Padding = new Border(26, 16, 26, 18), Gap = 16, Align = Align.Center,
            Children =
            [
                title,
                new Column
                {
                    // The sliders' handles are wider than their grooves.
                    Grow = 1, Gap = 24, Align = Align.Stretch,
                    Padding = info.Type == SettingType.Slider ? new Border(0, 8, 16, 4) : default,
                    Children = [.. MakeControls(info, Words.Of(info.Comments).Split(','))],
                },
                new OvButton(Art.IconInfo, ButtonLook.RoundSky, () => ShowPicture(info))
                {
                    Width = 48, Height = 48, IsShown = info.Picture is not null,
                },
            ],
        };
    }

    private static void ShowPicture(SettingInfo info)
    {
        // The button is made for rows without a picture too, just hidden, so null has to be
        // handled here.
        if (info.Picture is { } picture)
            TutorialManager.ShowPicture(picture, Words.Of(info.Title), everyTime: true);
    }

    /// <summary>
    /// Zip pairs options and labels by place and stops at the shorter list. A text with too few
    /// commas would lose a control: with "音楽,こうかおん" the voice slider would be missing.
    /// </summary>
    private IEnumerable<QelElement> MakeControls(SettingInfo info, string[] labels) => info.Type switch
    {
        SettingType.Toggle => [MakeToggles(info.Options[0], labels)],
        SettingType.Switch => info.Options.Zip(labels, MakeSwitch),
        _ => info.Options.Zip(labels, MakeSlider),
    };

    private CommonToggles MakeToggles(OptionType option, string[] labels)
    {
        var (index, change, set) = ChoiceOf(option);
        var toggles = new CommonToggles(index, labels, change) { Height = 56 };
        // The index is read when the action runs, not now, so the last choice counts.
        _settingList.Add((option, toggles, () => set(toggles.GetActiveToggleIndex())));
        return toggles;
    }

    private CommonSwitch MakeSwitch(OptionType option, string label)
    {
        var (isOn, set) = SwitchOf(option);
        // A click stores nothing; the state is taken from the switch on closing.
        var made = new CommonSwitch(label, isOn, static _ => { });
        _settingList.Add((option, made, () => set(made.IsOn)));
        return made;
    }

    private CommonSlider MakeSlider(OptionType option, string label)
    {
        var (value, change, test) = VolumeOf(option);
        var slider = new CommonSlider();
        slider.Init(value, GameSetting.SliderGradationNum, label, SliderWidth, 28, default, change, test);
        // Closing sends the last value through the same handler that the slider got for its
        // changes.
        _settingList.Add((option, slider, () => change(slider.CurrentValue)));
        return slider;
    }
}
