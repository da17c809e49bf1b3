using System.Globalization;

namespace Qel.Client.App;

/// <summary>Asks for the month of birth, as young players may pay only so much a month.</summary>
public sealed partial class ShopAgeInputDialog : DialogContents<ShopAgeInputDialog.State>
{
    private const int FirstYear = 1800;
    private const int UsualYear = 1999;

    private readonly OvDropdown _year = new() { Width = 200 };
    private readonly OvDropdown _month = new() { Width = 130 };

    public ShopAgeInputDialog()
    {
        _year.Options = [.. Enumerable.Range(FirstYear, TimeUtil.ServerTime.Year - FirstYear + 1).Select(Digits)];
        _month.Options = [.. Enumerable.Range(1, 12).Select(Digits)];
        _year.Value = UsualYear - FirstYear;
        var (first, second) = (LimitAt(0), LimitAt(1));
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 24, Align = Align.Center,
            Children =
            [
                new Row { Gap = 8, Align = Align.Center, Children = [_year, Unit("年"), _month, Unit("月")] },
                new Row
                {
                    Back = Art.Hollow, Padding = new Border(30, 16), Gap = 40,
                    Children =
                    [
                        Lines(Message.Get(MstMessageEnum.ShopAgeInputAgeLimit, first.Age, first.Age, second.Age - 1, second.Age)),
                        Lines(Message.Get(MstMessageEnum.ShopAgeInputPaymentLimit, first.PriceYen, second.PriceYen)),
                    ],
                },
            ],
        };
    }

    public enum State
    {
        Input,
        Connecting,
    }

    /// <summary>The server doesn't know the player's age.</summary>
    public static bool NeedUpdateAge() => DataManager.Instance.User?.UserAge is not { Age: >= 0 };

    /// <summary>A row of the limits, which may be missing.</summary>
    internal static MstShopPurchaseLimitRecord LimitAt(int place) =>
        MasterdataManager.All<MstShopPurchaseLimitRecord>().ElementAtOrDefault(place) ?? new();

    /// <summary>The window stays open until the server has agreed.</summary>
    public override bool OnPushOk()
    {
        if (CurrentState != State.Input)
            return false;

        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        Next(State.Connecting);
        return false;
    }

    public override bool OnPushClose() => CurrentState == State.Input;

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static Words Unit(string name) => new(name) { Font = Fonts.Strong };

    private static Label Lines(string text) => new(text) { Font = Fonts.Body };

    private IEnumerator Connecting()
    {
        var birthday = new DateTimeOffset(FirstYear + _year.Value, _month.Value + 1, 1, 0, 0, 0, TimeSpan.Zero);
        var isRegistered = false;
        if (birthday <= TimeUtil.ServerTime)
        {
            var registration = DataManager.Instance.RegisterBirthday(birthday);
            yield return registration;
            isRegistered = !registration.IsRefused;
        }

        if (isRegistered)
        {
            var thanks = new Dialog.Element(MstMessageEnum.ShopAgeInputTitle, MstMessageEnum.ShopAgeInputSuccess)
                .Ok("", null, nameof(Audio.SeConstants.se_fix_01));
            yield return DialogManager.OpenModal(thanks, DialogManager.DialogType.System);
            Close();
            yield break;
        }

        yield return DialogManager.Tell(
            MstMessageEnum.ShopAgeInputErrorTitle, MstMessageEnum.ShopAgeInputError, DialogManager.DialogType.System);
        Next(State.Input);
    }
}
