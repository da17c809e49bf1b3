/*
 * Builds the home screen and has Visit open it at the decks. The player, his copies and his
 * settings are set in DataManager before the scene's objects are made. When the scene starts,
 * Visit initialises the home data and then loads the page it has saved.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Game;

/// <summary>Home opened at the player's decks.</summary>
internal static class DecksPage
{
    private const int League = 5;

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(League, ownsFirstLeague: true);
        // Needs the player's cards, so it comes after he is made. The surplus runs 0, 5, 10, 15,
        // 20 and starts over: the card at place 7 has 10 copies beyond the total for its level.
        GiveCopies(DataManager.Instance.User);
        DataManager.Instance.InitSettingId();
        // HomeSequence is present but disabled, and Visit does the opening.
        return
        [
            new SampleServer().SceneObject, new HomeSequence { Enabled = false }.SceneObject,
            new Visit().SceneObject, .. HomeScenes.BuildScreen(),
        ];
    }

    /// <summary>Each card is a bit further on its way to the next level than the one before.</summary>
    private static void GiveCopies(UserData user) => user.CardCnts =
    [
        .. user.Cards!.Select((own, place) => new CardCntDataModel
        {
            CardId = own.CardId, CrntCnt = (place % 5) * 5,
            TotalCnt = MasterdataManager.Get<MstCardRecord>(own.CardId)!.GetTotalCount(own.Level) + (place % 5) * 5,
        }),
    ];

    private sealed class Visit : Component
    {
        protected override void OnStart()
        {
            // The decks must be loaded before their page opens.
            HomeDataManager.Instance.Init();
            StartRoutine(Open());
        }

        private static IEnumerator Open()
        {
            // LoadScene is given no page, so the one to open has to be saved before the call.
            HomeMultiSceneManager.SavePage(Scene.Deck);
            yield return HomeMultiSceneManager.Instance.LoadScene();
            // Put back only after loading has ended, so the decks are not left as the saved page.
            HomeMultiSceneManager.SavePage(Scene.League);
        }
    }
}
