/*
 * Plays level-up celebrations at the press of a button. Build makes a new player, yields the
 * manager that runs the performances and then a row of buttons. A card or tower button goes
 * through Celebrate, which writes the new level into the shared player before it starts the scene,
 * while the Player button calls its performance directly.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>How cards, towers and the player himself are celebrated at a new level.</summary>
internal static class LevelUpPage
{
    private static readonly (string Name, long Card, int Level)[] _cards =
    [
        ("Card", (long)MstCardEnum.ALICE, 5), ("Flying card", (long)MstCardEnum.DRAGON, 2),
        ("Highest level", (long)MstCardEnum.TRUMPSWORD, 20), ("Tower", 50002, 4),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        DataManager.Instance.User.DisplayData!.Level = 7; // it was made with the player
        yield return new SpecialPerformanceManager().SceneObject;
        yield return Toolkit.MakePage("LevelUp", new Row
        {
            Stretch = 24, Gap = 16, Pack = Align.Center, Align = Align.Center,
            Children =
            [
                .. _cards.Select(example => new OvButton(example.Name, ButtonLook.Sky, () => Celebrate(example.Card, example.Level))
                {
                    Width = 210,
                }),
                new OvButton("Player", ButtonLook.Gold, () => SpecialPerformanceManager.Instance.PlayerLvUpPerformance(0)) { Width = 210 },
            ],
        });
    }

    private static void Celebrate(long card, int level)
    {
        // A tower gets its level in place. A card is taken out and added anew, so it stands in the
        // list once however often the button is pressed, and need not have been owned before.
        var player = DataManager.Instance.User!; // the page has made it
        if (player.Towers!.FirstOrDefault(tower => tower.TowerId == card) is { } tower)
            tower.Level = level;
        else
            player.Cards = [.. player.Cards!.Where(own => own.CardId != card), new() { CardId = card, Level = level }];
        // PlayScene is told only the type, so the id has to be set before the call.
        LevelUpManager.Instance.CardId = card;
        SpecialPerformanceManager.Instance.StartRoutine(LevelUpManager.Instance.PlayScene(LevelUpManager.Type.Unit));
    }
}
