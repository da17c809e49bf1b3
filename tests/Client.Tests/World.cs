using System.Runtime.CompilerServices;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.User;

// The client's services are static, as a process holds one client.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestCaseOrderer("Qel.Tests.TestPart", "Client.Tests")]

namespace Qel.Client.Tests;

/// <summary>A fresh, empty engine for each test, which fails with what it didn't expect in the log.</summary>
public abstract class World : IDisposable
{
    /// <summary>A minute and more, in steps, of which a busy machine makes fewer.</summary>
    private const int LongestWait = 60_000;

    private static readonly KeptPictures _content;

    private readonly Complaints _complaints = new();

    /// <summary>Tests leave the player's own files alone. The game's content is made once and stays beside the build.</summary>
    static World()
    {
        Folders.Data = Directory.CreateTempSubdirectory("zuv-data-").FullName;
        Folders.Cache = Path.GetFullPath(Path.Combine(Folders.Program, "../../../cache/Zuv"));
        var content = Workshop.ForUser();
        content.Open();
        _content = new KeptPictures(content);
    }

    protected World()
    {
        TimeUtil.SetServerTime(TimeUtil.LocalTime);
        GameLoop.Reset();
        SnsButtonManager.Covers.Reset(); // what a test left open no longer covers anything
        Assets.Clear();
        Assets.Add(_content);
        MasterdataManager.Fill(_ => null);
        Config.Prefs.DeleteAll();
        Config.Store.DeleteAll();
        // The player has been everywhere already.
        TutorialManager.Step = TutorialStep.Complete;
        TutorialManager.BattleTutorialIndex = default;
        TutorialManager.UpdateFlags((TutorialManager.Picture)uint.MaxValue);
        GameSetting.Lang = LanguageType.Japanese;
        Platform.Language = "ja";
    }

    public virtual void Dispose()
    {
        GameLoop.Reset();
        Assets.Clear();
        // The next test begins like a first start.
        if (Directory.Exists(Folders.Data))
            Array.ForEach(Directory.GetFiles(Folders.Data, "*", SearchOption.AllDirectories), File.Delete);
        GC.SuppressFinalize(this);
        _complaints.Dispose();
    }

    /// <summary>Before anything looks at the time.</summary>
    [ModuleInitializer]
    internal static void SetClock() => TimeUtil.Device = new TestDay();

    /// <summary>This will be logged as a warning or an error, so often.</summary>
    protected void ExpectLog(string part, int times = 1) => _complaints.Expect(part, times);

    protected static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Step();
    }

    /// <summary>Steps while other threads or the network do their part.</summary>
    protected static void StepUntil(Func<bool> isDone)
    {
        for (var steps = 0; !isDone(); steps++)
        {
            Assert.True(steps < LongestWait, "It takes too long.");
            GameLoop.Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>Puts a component's object into the scene.</summary>
    protected static T Place<T>(T component) where T : Component
    {
        Scenes.Place(component.SceneObject);
        return component;
    }
}
