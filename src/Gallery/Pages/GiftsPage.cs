/*
 * Shows a board of buttons that open the login bonus and the present box in different states.
 * Build prepares the toolkit, the user and the home, and Toolkit.MakeOpeners turns Windows into
 * buttons. Their actions run only when chosen, through Stamp or OpenBox, which supply sample data.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>What players get for coming: sheets with a stamp for each day, and presents of all kinds.</summary>
internal static class GiftsPage
{
    /// <summary>
    /// Samples that Present repeats in turn, so a box of any size can be filled from them.
    /// </summary>
    private static readonly (MstItemTypeEnum Type, long Id, int Count, MstMessageEnum Reason)[] _presents =
    [
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.FREECRYSTAL, 100, MstMessageEnum.PresentBoxMessage01),
        (MstItemTypeEnum.CARD, (long)MstCardEnum.ALICE, 5, MstMessageEnum.PresentBoxEventRewardMessage),
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.OPENTICKET, 2, MstMessageEnum.PresentBoxCompensationMessage),
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 1500, MstMessageEnum.PresentBoxRewardMessage),
    ];

    /// <summary>
    /// Days count from 0, so the fifth day is 4. The box is shown with few, very many and no
    /// presents.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("First day", () => Stamp(1, 0)), ("Fifth day", () => Stamp(1, 4)), ("Seventh day", () => Stamp(1, 6)),
        ("Festival", () => Stamp(2, 2)), ("Its second week", () => Stamp(2, 8)), ("Its last day", () => Stamp(2, 13)),
        ("Presents", () => OpenBox(4)), ("500 presents", () => OpenBox(500)), ("No present", () => OpenBox(0)),
    ];

    /// <summary>
    /// Not an iterator: all of it runs at the call, so the home exists before any button can be
    /// pressed.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        var home = Toolkit.MakeHome(new HomeDialogManager());
        return
        [
            home,
            Toolkit.MakePage("Gifts", new Board
            {
                Width = 860, Height = 420,
                Page = new Row
                {
                    Pack = Align.Center, Align = Align.Center,
                    Children = [Toolkit.MakeOpeners(3, Windows)],
                },
            }),
        ];
    }

    /// <summary>
    /// ShowLoginBonusDialog returns a routine, which does its work only once it is started on the
    /// DialogManager.
    /// </summary>
    private static void Stamp(long sheet, int day) =>
        DialogManager.Instance.StartRoutine(HomeDialogManager.Instance.ShowLoginBonusDialog(new LoginBonusData { Id = sheet, Idx = day }));

    /// <summary>
    /// Replaces the list before opening, so that the box finds its presents there; a count of 0
    /// leaves it empty.
    /// </summary>
    private static void OpenBox(int count)
    {
        DataManager.Instance.PresentList = [.. Enumerable.Range(0, count).Select(Present)];
        DialogManager.OpenModeless(new Dialog.Element<OptionDialogPresentBox>(MstMessageEnum.PresentBox, () => new OptionDialogPresentBox())
        {
            ContentsInit = box => box.Init(null),
        });
    }

    private static PresentInfo Present(int number)
    {
        // Number 6 gives 6 % 4 = 2, the two tickets. The number itself becomes the PresentId,
        // which keeps ids unique within a box.
        var (type, id, count, reason) = _presents[number % _presents.Length];
        return new()
        {
            PresentId = number, ItemTypeId = (long)type, ItemId = id, ItemCount = count, MessageId = (long)reason,
            ExpirationDate = new(2027, 4, 1, 19, 30, 0, default),
        };
    }
}
