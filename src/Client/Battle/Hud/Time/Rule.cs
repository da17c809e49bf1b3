/*
 * Keeps a row of six signs, each hidden until its rule begins. A Play method first gives the sign
 * its factor or arrows, if it has any, and then goes through PlayInAnimation, which fades the row
 * in if it isn't active yet and lets the sign grow. Nothing here hides a sign or the row again, so
 * signs gather as the battle goes on. A rule that is played again only changes what its sign says.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>The special rules that hold by now, as a row of signs below the score, between two towers of the enemy.</summary>
public sealed class Rule : QelElement
{
    private readonly RuleIcon _mp = new(Art.IconDrop);
    private readonly RuleIcon _minion = new(BattleArt.MinionFlag);
    private readonly RuleIcon _suddenDeath = new(Art.IconPower);
    private readonly RuleIcon _defense = new(Art.IconRival);
    private readonly RuleIcon _tower = new(Art.IconTower);
    private readonly RuleIcon _boss = new(Art.IconCrown);
    private readonly ClipPlayer _animation;

    public Rule()
    {
        // Banners come down right of it.
        (Anchor, X, Y) = (Anchor.UpperCenter, -258, -68);
        (Width, Height) = (250, 44);
        // The scale applies to the whole row: 250 by 44 units come out as 215 by about 38.
        Transform.LocalScale = new(0.86f);
        Layout = new Row
        {
            Gap = 8, Pack = Align.End, Align = Align.Center,
            Children = [_mp, _minion, _suddenDeath, _defense, _tower, _boss],
        };
        _animation = SceneObject.Add(new ClipPlayer { PlaysWhenActivated = false, Clips = [Motions.FadeIn()] });
        IsShown = false;
    }

    /// <summary>How many times as fast MP come. Three times 0.3 is a little less than 0.9.</summary>
    public static int MpRateOf(float seconds, float usual) => (int)(seconds / usual + 0.001f);

    public void PlayMpRuleAnimation(int mpRate)
    {
        // The factor is set before the animation and apart from it. Going from 2 to 3 therefore
        // changes ×2 to ×3 on a sign that is already there, without letting it grow again.
        _mp.SetMpRate(mpRate);
        PlayInAnimation(_mp);
    }

    /// <summary>With an arrow for each step by which minions have become faster.</summary>
    public void PlayMinionRuleAnimation(int minionBuf)
    {
        _minion.SetMinionBuf(minionBuf);
        PlayInAnimation(_minion);
    }

    public void PlaySuddenDeathRuleAnimation() => PlayInAnimation(_suddenDeath);

    public void PlayDefenseRuleAnimation() => PlayInAnimation(_defense);

    public void PlayTowerRuleAnimation() => PlayInAnimation(_tower);

    public void PlayBossRuleAnimation() => PlayInAnimation(_boss);

    private void PlayInAnimation(RuleIcon icon)
    {
        // Only the first rule finds the row inactive and fades it in; later signs join a row that
        // is already there.
        if (!SceneObject.IsActive)
        {
            IsShown = true;
            GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, internalStop: false));
        }

        icon.PlayInAnimation();
    }
}

/// <summary>The sign of a rule, with a factor or arrows where it has some.</summary>
public sealed class RuleIcon : QelElement
{
    private readonly Label _mpRates = new() { Font = Fonts.Tag };
    private readonly Image[] _minionArrowIcons = [Arrow(), Arrow()];
    private readonly ClipPlayer _animation;

    public RuleIcon(Sprite sign)
    {
        Layout = new Row
        {
            Back = Art.HintStrip, Padding = new Border(8, 3, 12, 3), Gap = 2, Align = Align.Center,
            Children = [new Image(sign) { Width = 36, Height = 36 }, _mpRates, .. _minionArrowIcons],
        };
        // Factor and arrows start hidden, so a sign that never gets a value, such as sudden death,
        // shows its picture alone.
        _mpRates.IsShown = false;
        foreach (var arrow in _minionArrowIcons)
            arrow.IsShown = false;
        _animation = SceneObject.Add(new ClipPlayer { PlaysWhenActivated = false, Clips = [Motions.Grow(0.35f)] });
        IsShown = false;
    }

    public void SetMpRate(int value)
    {
        _mpRates.IsShown = true;
        _mpRates.Text = string.Create(CultureInfo.InvariantCulture, $"×{value}");
    }

    public void SetMinionBuf(int value)
    {
        // Shows as many arrows as the value says, within the two there are: 0 or less hides both,
        // 1 shows the first, and 2 or more shows both. Both are set on each call, so a lower value
        // takes arrows away again.
        for (var i = 0; i < _minionArrowIcons.Length; i++)
            _minionArrowIcons[i].IsShown = i < value;
    }

    public void PlayInAnimation()
    {
        // A sign that is already active keeps still, which lets callers repeat a rule freely.
        if (SceneObject.IsActive)
            return;

        IsShown = true;
        GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, internalStop: false));
    }

    private static Image Arrow() => new(Art.IconUp) { Width = 24, Height = 24 };
}
