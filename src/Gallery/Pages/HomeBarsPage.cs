/*
 * Puts the header and footer of home around a grid of test buttons. Four buttons throw a reward
 * effect from their own place through HeaderManager, and the others open the passes or hide and
 * show the header's info. Build() yields the page, then header and footer, and last an object
 * whose News component fills the footer with badges, balloons and an event mark when it starts.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What frames home: header and footer with news on them. Rewards fly from the buttons in the middle.</summary>
internal static class HomeBarsPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // The header has to come first, since the footer is built from its Option.
        var header = new HeaderManager();
        var footer = new FooterManager(header.Option);
        yield return Toolkit.MakePage("HomeBars", new Engine.Grid
        {
            Columns = 3, CellSize = new(250, 64), Spacing = new(16), Width = 800, Height = 300, Align = Anchor.MiddleCenter,
            Children =
            [
                Thrower("Gold", (long)MstItemEnum.GOLD, MstItemTypeEnum.ITEM),
                Thrower("Crystals", (long)MstItemEnum.CRYSTAL, MstItemTypeEnum.ITEM),
                Thrower("Experience", HeaderManager.ID_EXP, MstItemTypeEnum.ITEM),
                Thrower("Card", 1, MstItemTypeEnum.CARD),
                new OvButton("Passes", ButtonLook.Sky, header.OnVipButton),
                new OvButton("Hide", ButtonLook.Sky, () => header.HideInfo()),
                new OvButton("Show", ButtonLook.Sky, header.ShowInfo),
            ],
        });
        yield return header.SceneObject;
        yield return footer.SceneObject;
        // Yielded after header and footer because News.OnStart() reaches for
        // FooterManager.Instance.
        yield return new SceneObject("News") { With = [new HomeDialogManager(), new ProtocolHome(), new News()] };
    }

    private static OvButton Thrower(string name, long item, MstItemTypeEnum type)
    {
        // The handler is added after construction because it needs the button's own Transform as
        // the place the effect starts from; an initializer couldn't refer to the variable yet.
        var button = new OvButton(name, ButtonLook.Leaf);
        button.Clicked += () => HeaderManager.Instance.ThrowEffect(item, (long)type, button.Transform, 0);
        return button;
    }

    private sealed class News : Component
    {
        protected override void OnStart()
        {
            var footer = FooterManager.Instance;
            // The animator takes the menu type as a number, so the enum's values matter here.
            // League is gone to, while the loop activates three of the other entries.
            footer.FooterAnimator.GoTo((int)FooterManager.MenuType.League);
            foreach (var page in new[] { FooterManager.MenuType.Shop, FooterManager.MenuType.Deck, FooterManager.MenuType.Rival })
                footer.SetActive(page, true);
            footer.SetBatch(FooterManager.MenuType.Deck, CommonBatch.Type.Normal, 2);
            footer.SetBatch(FooterManager.MenuType.Rival, CommonBatch.Type.Special, 1);
            footer.SetBatch(FooterManager.MenuType.Option, CommonBatch.Type.Normal, 3);
            footer.SetEvent(FooterManager.MenuType.Shop);
            footer.OpenBalloon(FooterManager.MenuType.Shop, MasterdataLocalizer.Localize("はじめてセット発売中！")!);
            footer.OpenBalloon(FooterManager.MenuType.Deck, Message.Get(MstMessageEnum.DeckLvUpBalloon));
            footer.OpenBalloon(FooterManager.MenuType.Team, Message.Get(MstMessageEnum.FooterTeamNoBelong));
        }
    }
}
