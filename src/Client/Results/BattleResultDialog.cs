using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>Both sides with the crowns that they won, and the card that did most.</summary>
public sealed class BattleResultDialog : DialogContents
{
    public BattleResultDialog(MstCardEnum mvpCardId, ResultUserData player, ResultUserData enemy)
    {
        var card = new IconDataManager();
        card.SceneObject.SetActive(mvpCardId != 0);
        if (BattleMaster.Get<MstCardRecord>((int)mvpCardId) is { } record)
            card.ChangeUnitData(record);
        card.SetActiveCost(false);
        (Width, Height) = (820, 440);
        Layout = new Row
        {
            Gap = 36, Padding = WindowLook.PageWithButtons, Align = Align.Center, Pack = Align.Center,
            Children = [new Column { Gap = 16, Children = [Side(player), Side(enemy)] }, card],
        };
    }

    private static Row Side(ResultUserData side) => new()
    {
        Back = side.Type == ResultUserData.ColorType.Blue ? Art.ClothBlue : Art.ClothRed,
        Padding = new Border(22, 12, 22, 16), Gap = 12, Align = Align.Center, Height = 84,
        Children =
        [
            new Label { Text = side.UserData.DisplayData?.UserName ?? "", Font = Fonts.Title, Fit = (18, 31), Width = 260, Height = 44 },
            .. Enumerable.Range(0, GameManager.Instance.TowerMax).Select(tower =>
                new Image(tower < side.BreakTowerCount ? Art.IconCrown : Art.IconCrownLost) { Width = 52, Height = 52 }),
        ],
    };
}
