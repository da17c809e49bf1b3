using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>Finds the picture by which players know each other, which is one of the game's own.</summary>
public sealed class UserIconManager : SingletonBehaviour<UserIconManager>
{
    /// <summary>For players who haven't chosen any.</summary>
    private const long UsualIcon = 10001;

    /// <summary>Ends the names of pictures in red.</summary>
    private const string OtherSide = "_b";

    /// <summary>Root of the pictures that players have uploaded; ends with a slash.</summary>
    public static Uri? IconURL { get => NetworkManager.IconUri ?? field; set; }

    /// <summary>The game's own picture of a player, or null if there is no such picture.</summary>
    public static string? ImageOf(long iconId) => MasterdataManager.Get<MstProfileiconRecord>(iconId > 1 ? iconId : UsualIcon)?.Image;

    /// <summary>The same; opponents wear the colour of their side.</summary>
    public static string? ImageOf(long iconId, bool isOpponent) => ImageOf(iconId) + (isOpponent ? OtherSide : "");

    /// <param name="userData">Whose picture is wanted.</param>
    /// <param name="callback">Gets the picture and no digest, or nothing at all if there is no such picture.</param>
    public ProfileIconLoadState GetUserIcon(UserIconLoadData userData, Action<Sprite?, string?> callback)
    {
        var state = new ProfileIconLoadState();
        if (ImageOf(userData.IconId) is { } image)
            SpriteManager.GetProfileIcon(image, Deliver);
        else
            Deliver(null);
        return state;

        void Deliver(Sprite? sprite)
        {
            if (state.Finish(sprite))
                callback(sprite, null);
        }
    }

    /// <summary>Ends when all pictures that were kept are gone. None are.</summary>
    public IEnumerator reqUserDataAllDelete()
    {
        yield break;
    }

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    public sealed class UserIconLoadData
    {
        public long UserId { get; init; }

        /// <summary>1 or less stands for an uploaded picture.</summary>
        public long IconId { get; init; }

        public string? ImageUrl { get; init; }
    }

    /// <summary>A picture on its way.</summary>
    public sealed class ProfileIconLoadState
    {
        private bool _isCancelled;

        public Sprite? ResultSprite { get; private set; }

        public bool IsDone { get; private set; }

        public void Cancel() => (_isCancelled, IsDone) = (true, true);

        /// <summary>False if nobody wants it any more.</summary>
        internal bool Finish(Sprite? sprite)
        {
            (ResultSprite, IsDone) = (sprite, true);
            return !_isCancelled;
        }
    }
}
