/*
 * Presents a card's new level with a sound, its picture and an experience gauge. InitData is
 * called after construction: it plays the sound, reads the level from the home data, lets
 * ShowProgress fill the gauge and then asks for the pictures. The level isn't passed in, so the
 * home data must already hold the new one.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A card that has just reached a level, with its way to the next one.</summary>
public sealed class UnitLvUpDialog : DialogContents
{
    private const float Side = 256;
    /// <summary>
    /// The highest level for which the gauge is filled. From 20 on, ShowProgress isn't called and
    /// its texts and gauge are left as they were.
    /// </summary>
    private const int LevelsWithGauge = 19;

    private readonly Image _eff = new() { Stretch = 0, Enabled = false, With = [new ClipPlayer { Clips = [Motions.Pulse()] }] };
    private readonly Image _image = new() { Stretch = 0, Enabled = false };
    private readonly Label _level = new() { Font = Fonts.Head with { Size = 44 } };
    private readonly Label _exp = new() { Font = Fonts.Tag };
    private readonly Label _maxExp = new() { Font = Fonts.Tag };
    private readonly QelUIGauge _expGauge = new(Art.GaugeLeaf) { Stretch = 0 };

    public UnitLvUpDialog() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 8, Align = Align.Center,
        Children =
        [
            new Panel { Width = Side, Height = Side, Children = [new Image(Art.Glade) { Stretch = new Border(-30, 0) }, _eff, _image] },
            new Row { Gap = 8, Align = Align.Center, Children = [new Words("レベル") { Font = Fonts.Head }, _level] },
            new Panel
            {
                Width = 260, Height = 30,
                Children = [_expGauge, new Row { Stretch = 0, Pack = Align.Center, Align = Align.Center, Children = [_exp, _maxExp] }],
            },
        ],
    };

    public void InitData(long id)
    {
        Audio.Se.Play(Audio.SeConstants.se_levelup_card);
        var level = HomeDataManager.GetCardLevel(id);
        _level.Text = level.ToString(CultureInfo.InvariantCulture);
        if (level <= LevelsWithGauge)
            ShowProgress(id, level);
        // Sound, level and gauge don't need the master record, so a missing card loses only its
        // pictures.
        if (MasterdataManager.Get<MstCardRecord>(id) is not { } card)
            return;

        SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, _image.Reveal);
        // The outline goes to the image that pulses; for a tower none is asked for.
        if (!card.IsTower())
            SpriteManager.GetCardWholeOutline(card.ImageName ?? "", card.CardType, _eff.Reveal);
    }

    private void ShowProgress(long id, int level)
    {
        HomeDataManager.GetCardLvUpData(id, level, out var exp, out var max, out _);
        _exp.Text = exp.ToString(CultureInfo.InvariantCulture);
        _maxExp.Text = $" / {max.ToString(CultureInfo.InvariantCulture)}";
        // A maximum of 0 counts as full, which also avoids a division by zero. The cast keeps the
        // fraction: 30 of 120 gives 0.25, and 150 of 120 is capped at 1.
        _expGauge.Value = max == 0 ? 1 : Math.Min((float)exp / max, 1);
    }
}
