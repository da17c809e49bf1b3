/*
 * Runs the first scene as one routine: it plays the sign's animation on the table's lettering,
 * then waits in turn for the kept tables, the asset bundles and a chosen server before it loads
 * the title. AppBoot stands on the same scene object and starts the loading that is waited for
 * here. The loading icon shows only during these waits, after the sign.
 */
using Qel.Client.AssetBundle;

namespace Qel.Client.App;

/// <summary>The first scene: the makers' sign falls onto the picture book, while behind it the game gets ready for the title.</summary>
public sealed class InitSequence : Component
{
    private const float CiSeTime = 0.16f;
    private const float SignSeconds = 2.5f;
    private const float EndSeconds = 0.5f;

    public static IEnumerable<SceneObject> Build() => [new SceneObject("Init") { With = [new AppBoot(), new InitSequence()] }];

    protected override void OnStart() => StartRoutine(UpdateInit());

    private static IEnumerator UpdateInit()
    {
        yield return MoruLogo();
        Connecting.Instance.SetDispLoadingIcon(true);
        yield return Wait.Until(() => MasterdataManager.Instance.IsFinished);
        // Has to follow the wait above: which texts are filled in depends on what the kept tables
        // already hold.
        LoadTexts();
        // Without a content server there are no bundles to wait for, so this passes at once.
        yield return Wait.Until(() => LoadHandler.CdnRoot is null || AssetBundleManager.Instance.Bundles is not null);
        yield return Wait.Until(() => Endpoints.Current is not null);
        Connecting.Instance.SetDispLoadingIcon(false);
        SequenceManager.Instance.Load(SceneNames.Title);
    }

    private static IEnumerator MoruLogo()
    {
        var sign = BookTable.OfStart.Lettering.Animator;
        sign.SetTrigger("Begin");
        yield return Wait.Seconds(CiSeTime);
        Audio.Se.Play(Audio.SeConstants.se_ci);
        // The time before the sound is taken off, so that 0.16 + 2.34 seconds make 2.5 between
        // "Begin" and "End".
        yield return Wait.Seconds(SignSeconds - CiSeTime);
        sign.SetTrigger("End");
        yield return new SkippableWaitForSeconds(EndSeconds);
    }

    /// <summary>On a first start the game speaks with the words that it brings along.</summary>
    private static void LoadTexts()
    {
        LoadMstLanguageRecord<MstWordRecord>("mst_word");
        LoadMstLanguageRecord<MstClientWordRecord>("mst_client_word");
        LoadMstLanguageRecord<MstMessageRecord>("mst_message");
        LoadMstLanguageRecord<MstRescodeMessageRecord>("mst_rescode_message");
        // Set last, when the texts brought along have had their turn.
        LoadHandler.LoadMaster = true;
    }

    private static void LoadMstLanguageRecord<T>(string jsonName) where T : class, IMasterRecord
    {
        var table = MasterdataManager.Get<T>();
        // Records that are already there win over those brought along. A missing resource leaves
        // the table as it is.
        if (table.Records is { Length: > 0 } || Assets.Find<byte[]>("Master/Texts/" + jsonName) is not { } json)
            return;

        try
        {
            table.Initialize(Records.FromJson<T[]>(json), "");
        }
        catch (RecordFormatException e)
        {
            // Unreadable texts don't stop the start; the other tables are still tried.
            Log.Warn($"The game's own words can't be read: {e.Message}");
        }
    }
}
