/*
 * Draws the pot half of the workshop, with Tovrin and his speech balloon beside it. Initialize
 * turns the team's data and the master records into a PotState, keeps it in Pot and hands it to
 * Show, which puts any PotState on the labels, the gauge, the open button and the pot's motion.
 * FillPot runs after Initialize: it is given the state from before, shows that again and counts up
 * to the one now in Pot. So a caller must take Pot before it calls Initialize, or the old numbers
 * are lost.
 */
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

public sealed partial class TeamCraftManager
{
    /// <summary>How the team's pot stands.</summary>
    internal sealed record PotState(long Id, int Type, int Points, int Needed, bool IsFull);

    /// <summary>Tovrin with the pot that fills.</summary>
    public sealed class CraftBoxInfo : Element
    {
        private const float FillSeconds = 0.9f;
        private const int Drops = 7;

        private readonly Label _catLevel = new() { Stretch = 0, Font = Fonts.Label, Alignment = Anchor.MiddleCenter };
        private readonly Label _craftBoxName = new() { Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter, Height = 28 };
        private readonly Image _boxImage = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
        private readonly Label _craftCardAcquired = new() { Font = Fonts.Tag };
        private readonly Label _craftCardRequired = new() { Font = Fonts.Tag };
        private readonly QelUIGauge _craftCardGauge = new(Art.GaugeGold) { Stretch = 0 };
        private readonly Animator _pot = new() { States = PotMotions.States };
        private readonly Panel _potPlace;
        private readonly Label _pointUpEffectText = new()
        {
            Font = Fonts.Display.In(Inks.Gold), Alignment = Anchor.MiddleCenter, Width = 260, Height = 70,
        };
        private readonly Animator _pointUpEffect;
        /// <summary>
        /// Seen only while FillPot runs. Hiding it also ends the last wait there.
        /// </summary>
        private readonly Panel _pointUpEffectRoot;
        private readonly Image _light = new(Art.Rays)
        {
            Anchor = Anchor.MiddleCenter, Width = 480, Height = 480, Color = Inks.Gold with { A = 0.55f }, IsShown = false,
            With = [new ClipPlayer { Clips = [Motions.Spin(14)] }],
        };

        public CraftBoxInfo()
        {
            var pot = new Panel { Stretch = 0, With = [_pot], Children = [_boxImage] };
            // With the pivot at the middle of the foot, a motion that scales the pot leaves it
            // standing on its place.
            pot.Rect.Pivot = new(0.5f, 0);
            BoxButton = new() { Stretch = 0, With = [new HitArea()], Se = OvButton.SeType.None };
            _potPlace = new()
            {
                Anchor = Anchor.LowerCenter, X = 172, Y = 84, Width = 224, Height = 224,
                Children = [_light, pot, BoxButton],
            };
            var drops = Enumerable.Range(0, Drops).Select(_ => new Image(Art.IconInk) { Width = 42, Height = 42 }).ToArray();
            _pointUpEffect = new() { States = PotMotions.PointUp(drops, _pointUpEffectText, Tovrin.Spout, _potPlace) };
            _pointUpEffectRoot = new() { Stretch = 0, IsShown = false, With = [_pointUpEffect], Children = [.. drops, _pointUpEffectText] };
            Children = [_potPlace, Tovrin, Speech, MakeLevelSign(), MakePotSign(), OpenButton, _pointUpEffectRoot];
        }

        public OvButton BoxButton { get; }

        public OvButton OpenButton { get; } = new(Words.Of("ひらく！"), ButtonLook.Leaf)
        {
            Anchor = Anchor.LowerCenter, X = 172, Y = 118, Width = 190, Height = 72, States = ButtonStates.Inviting, IsShown = false,
        };

        public OvButton LevelInfoButton { get; } = new(Art.IconInfo, ButtonLook.RoundSky) { Width = 52, Height = 52 };

        internal TovrinView Tovrin { get; } = new() { Anchor = Anchor.LowerCenter, X = -122, Y = 62, Width = 350, Height = 350 };

        /// <summary>What Tovrin says.</summary>
        internal Image Speech { get; } = new(Art.Balloon)
        {
            Anchor = Anchor.LowerCenter, X = -122, Width = 300, Height = 74,
            Children = [new Image(Art.BalloonTail) { Anchor = Anchor.LowerCenter, Y = -14 }],
        };

        /// <summary>
        /// Until Initialize finds a pot, this is an empty one of type 1 that needs 1 point.
        /// </summary>
        internal PotState Pot { get; private set; } = new(0, 1, 0, 1, false);

        public void Initialize(TeamTopData teamData)
        {
            var team = teamData.BasicData;
            var machine = MasterdataManager.Get<MstCraftmachineRecord>(team?.Craftmachine?.Id ?? 0);
            var pot = MasterdataManager.Get<MstInkpotRecord>(team?.Inkpot?.Id ?? 0);
            // Without a machine or a pot record everything stays as it was, Pot included.
            if (machine is null || pot is null)
                return;

            // IsFull is the server's flag and isn't worked out from Points and Needed.
            Pot = new(pot.Id, pot.Type, team!.Inkpot!.CraftcardCnt, pot.OpenCnt, team.Inkpot.DischargeableFlag != 0); // it has a pot
            _catLevel.Text = $"Lv.{team.Craftmachine!.Lv}"; // and a machine
            _craftBoxName.Text = pot.Name ?? "";
            Tovrin.Show(machine.Lv);
            // Tall is only right after Tovrin.Show. At level 10 it is 350 * 0.96 = 336, so the
            // balloon stands at 62 + 336 + 22 = 420.
            Speech.Y = Tovrin.Y + Tovrin.Tall + 22;
            SpriteManager.GetCraftBox($"TreasureCtaft{pot.Type:00}_01", _boxImage.Reveal);
            _pointUpEffectRoot.IsShown = false;
            Show(Pot);
        }

        /// <summary>
        /// The ink flies into the pot, and what it brings is counted. A pot that it filled up bursts with joy; a new one that has taken
        /// its place just stands there.
        /// </summary>
        internal IEnumerator FillPot(PotState before, int points)
        {
            var now = Pot;
            // Counting up makes sense only within one pot. From 30 to 80 points with the same Id
            // it counts; with another Id, fewer points or a pot that was already full, the numbers
            // go straight to the new state.
            var isSame = now.Id == before.Id && now.Points >= before.Points && !before.IsFull;
            // Initialize has already shown the new numbers, so the old ones come back until the
            // drops land.
            if (isSame)
                Show(before);
            _pointUpEffectText.Text = $"+{Math.Abs(points)}";
            _pointUpEffectRoot.IsShown = true;
            yield return Wait.Seconds(PotMotions.DropFlight);

            _pot.Play(PotMotions.Catching, 0);
            Audio.Se.Play("se_craft_drop");
            for (var time = 0f; time < FillSeconds && isSame; time += Time.Delta)
            {
                // Taken from before, each step keeps IsFull false, so the pot can't burst in the
                // middle of the count. Half way in value from 30 to 80 is 55, and the cast cuts
                // off fractions.
                Show(before with { Points = (int)float.Lerp(before.Points, now.Points, Ease.Out(time / FillSeconds)) });
                yield return null;
            }

            // The loop ends short of the last value, so the exact state is set here, along with
            // the burst of a full pot.
            Show(now);
            if (now.IsFull && !before.IsFull)
                Audio.Se.Play(Audio.SeConstants.se_count_exp_max);
            // Initialize hides the effect, so a page filled anew in the meantime ends this wait
            // too.
            yield return Wait.Until(() => !_pointUpEffectRoot.IsShown || _pointUpEffect.NormalizedTime >= 1);
            _pointUpEffectRoot.IsShown = false;
        }

        /// <summary>
        /// Only draws and leaves Pot alone, which lets FillPot pass states that lie in between.
        /// </summary>
        private void Show(PotState pot)
        {
            (_craftCardAcquired.Text, _craftCardRequired.Text) = (Digits(pot.Points), $"/{Digits(pot.Needed)}");
            // A Needed of 0 is taken as 1, so nothing is divided by zero; 40 of 160 gives 0.25.
            _craftCardGauge.Value = (float)pot.Points / Math.Max(1, pot.Needed);
            OpenButton.IsShown = _light.IsShown = pot.IsFull;
            // Resting is played only after bursting. Without that check, each frame of FillPot's
            // count would cut off the catching motion.
            if (pot.IsFull)
                _pot.Play(PotMotions.Bursting);
            else if (_pot.State == PotMotions.Bursting)
                _pot.Play(PotMotions.Resting);
        }

        private Row MakeLevelSign() => new()
        {
            Anchor = Anchor.LowerCenter, X = -122, Y = 8, Height = 56, Gap = 8, Align = Align.Center,
            Children = [new Panel { Back = Art.NightTag, Width = 112, Height = 44, Children = [_catLevel] }, LevelInfoButton],
        };

        private Column MakePotSign() => new()
        {
            Anchor = Anchor.LowerCenter, X = 172, Y = 4, Width = 252, Gap = 2, Align = Align.Stretch,
            Children =
            [
                _craftBoxName,
                new Panel
                {
                    Height = 34,
                    Children =
                    [
                        _craftCardGauge,
                        new Row
                        {
                            Stretch = 0, Pack = Align.Center, Align = Align.Center,
                            Children = [_craftCardAcquired, _craftCardRequired],
                        },
                    ],
                },
            ],
        };
    }
}
