namespace Qel.Client.App;

public abstract partial class ResultUserInfoBase
{
    /// <summary>One side of a battle on its cloth, with a crown for each tower that it could break.</summary>
    public abstract class UserInfoBase : QelElement
    {
        private readonly Tower[] _towers = [new(), new(), new()];

        protected UserInfoBase()
        {
            (Width, Height) = (410, 180);
            Towers = new Row { Gap = 16, Height = 60, Pack = Align.Center, Align = Align.Center, Children = _towers };
        }

        /// <summary>The crowns, below whatever a kind of side adds.</summary>
        protected Row Towers { get; }

        /// <summary>Shows as many towers as the battle was about. Those that were broken come in by the timeline's tracks.</summary>
        public virtual void Set(bool isPlayer, TimelinePlayer director, ResultUserData userData, long modeRuleId)
        {
            var most = MasterdataManager.Get<MstModeRuleRecord>(modeRuleId)?.WinBreakTower ?? 0;
            for (var i = 0; i < _towers.Length; i++)
            {
                var track = $"{(isPlayer ? "Player" : "Enemy")}_Tower{i + 1:D2}";
                _towers[i].IsShown = i < most;
                director.BindObject(track, _towers[i].Animator);
                director.SetMute(track, i >= userData.BreakTowerCount);
                // Only the player's own towers sound.
                director.SetMute(track + "_Se", !isPlayer || i >= userData.BreakTowerCount);
            }
        }
    }

    /// <summary>A crown to be won, which stays dark without its track.</summary>
    private sealed class Tower : Element
    {
        public Tower()
        {
            (Width, Height) = (58, 58);
            var crown = new Image(Art.IconCrown) { Stretch = 0, With = [Animator] };
            Motions.Hidden.Sample(crown.SceneObject, 0);
            Children = [new Image(Art.IconCrownLost) { Stretch = 0 }, crown];
        }

        public Animator Animator { get; } = new();
    }
}
