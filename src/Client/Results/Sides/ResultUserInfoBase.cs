namespace Qel.Client.App;

/// <summary>The two sides of a battle, left and right, with the towers that they have broken.</summary>
public abstract partial class ResultUserInfoBase : QelElement
{
    /// <summary>Towers that a battle can be about.</summary>
    public const int MostTowers = 3;

    private const float Apart = 410;

    private static readonly string[] _sides = ["Player", "Enemy"];

    private readonly UserInfoBase _playerInfo;
    private readonly Animator _animator = new();

    protected ResultUserInfoBase(UserInfoBase playerInfo, UserInfoBase enemyInfo)
    {
        (_playerInfo, EnemyInfo) = (playerInfo, enemyInfo);
        (playerInfo.Name, enemyInfo.Name) = (_sides[0], _sides[1]);
        (playerInfo.X, enemyInfo.X) = (-Apart, Apart);
        (Y, Width, Height) = (76, 1240, 180);
        With = [_animator];
        Children = [playerInfo, enemyInfo];
    }

    protected UserInfoBase EnemyInfo { get; }

    /// <summary>Who fought comes from both sides; then the broken towers count, one after another.</summary>
    internal static Timeline MakeTimeline() => new()
    {
        Name = "TowerCount",
        Tracks =
        [
            new AnimationTrack
            {
                Name = "UserInfo_Animator",
                Clips = [new AnimationClip(0, Motions.Together(SlideFrom(-800).On(_sides[0]), SlideFrom(800).On(_sides[1])))],
            },
            Tracks.Sound("", Audio.SeConstants.se_slide),
            .. from side in _sides
               from tower in Enumerable.Range(1, MostTowers)
               from track in TracksOf($"{side}_Tower{tower:D2}", 0.25 + 0.3 * tower)
               select track,
        ],
    };

    /// <summary>Nobody is seen before the timeline brings him in.</summary>
    public void Init(TimelinePlayer director)
    {
        Motions.Hidden.Sample(SceneObject, 0);
        director.BindObject("UserInfo_Animator", _animator);
    }

    public void SetPlayerInfo(TimelinePlayer director, ResultUserData userData, long modeRuleId) =>
        _playerInfo.Set(isPlayer: true, director, userData, modeRuleId);

    private static Clip SlideFrom(float x) => Motions.SlideIn(x, seconds: 0.35f);

    private static Track[] TracksOf(string tower, double start) =>
    [
        new AnimationTrack { Name = tower, Clips = [new AnimationClip(start, Motions.Scale(2.6f, 1, 0.16f).Then(Motions.Hop(14, 0.25f)))] },
        Tracks.Sound(tower + "_Se", Audio.SeConstants.se_rank_01, start + 0.12),
    ];
}
