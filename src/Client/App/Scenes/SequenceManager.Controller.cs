namespace Qel.Client.Game;

public partial class SequenceManager
{
    /// <summary>One change of scenes. The level name may begin with the directory of the scene's content.</summary>
    public sealed class Controller(string levelName)
    {
        private readonly int _slash = levelName.LastIndexOf('/') + 1;
        private SceneLoad? _asyncLoad;

        /// <summary>Ends with a slash, or is empty.</summary>
        public string Directory => levelName[.._slash];

        public string LevelName => levelName[_slash..];

        public bool IsLoadDone => _asyncLoad?.IsOver ?? true;

        /// <summary>The scene waits for leave to become active.</summary>
        public bool CanSceneActive => _asyncLoad is null || Progress >= 0.9f;

        public bool SceneActive
        {
            set
            {
                if (_asyncLoad is not null)
                    _asyncLoad.MayActivate = value;
            }
        }

        public float Progress => _asyncLoad?.Progress ?? 0;

        public void LoadScene() => _asyncLoad = Scenes.LoadAsync(LevelName);

        public void LoadSceneAdditive(Action<SceneLoad>? completed = null)
        {
            _asyncLoad = Scenes.LoadAsync(LevelName, additive: true);
            _asyncLoad.Completed += completed;
        }

        /// <summary>The scene's objects go at the end of the frame.</summary>
        public void UnloadScene()
        {
            _asyncLoad = null;
            Scenes.Unload(LevelName);
        }

        public IEnumerator WaitForLoading()
        {
            while (!IsLoadDone)
                yield return null;
        }

        /// <summary>Gives back the memory of what nobody holds any more. The screen is covered meanwhile.</summary>
        public void UnloadUnusedAssets()
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            // Pictures that were uploaded leave large gaps in memory; this returns them to the system.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        }
    }
}
