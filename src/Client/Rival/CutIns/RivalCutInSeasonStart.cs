/*
 * Introduces the player's group on a page of icons that a timeline moves. The constructor makes an
 * icon for each possible member and sets them out in rows. Init then shows the icons that are
 * used, hides the rest, and passes their number and the player's index to GiveMotions, which puts
 * the motions into the timeline's clips. The director must therefore have its timeline before Init
 * is called.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Presents the group with which the player will fight, face by face.</summary>
public sealed class RivalCutInSeasonStart : QelElement
{
    // Names of the members' motions in the timeline.
    public const string Change = "Rival_Ranking_PlayerIcon_Change";
    public const string Out = "Rival_Ranking_PlayerIcon_Out";

    /// <summary>
    /// Chunk cuts the members into rows of this length; ten members would stand as 4, 4 and 2.
    /// </summary>
    private const int InRow = 4;

    private readonly Clip _playerItemChange = Motions.Drop(200, 0.5f);
    private readonly Clip _playerItemOut = Motions.Grow(0.1f).Then(Motions.Vanish());
    private readonly Clip _otherItemChange = Motions.Grow(0.35f);
    private readonly Clip _otherItemOut = Motions.Vanish();
    private readonly Image _emblemIcon = new() { Width = 128, Height = 128, PreserveAspect = true };
    private readonly Label _txtArenaName = new() { Font = Fonts.Display with { Size = 62 }, Width = 560, Height = 84, Fit = (30, 62) };
    /// <summary>
    /// Made once and kept, so Init updates the very icons that stand in the tree.
    /// </summary>
    private readonly RivalPlayerIcon[] _icons = [.. Enumerable.Range(0, RivalManager.GroupUserCountMax).Select(_ => new RivalPlayerIcon())];

    public RivalCutInSeasonStart()
    {
        Stretch = 0;
        Title = new Panel
        {
            Y = 236, Width = 720, Height = 140,
            Children = [new Row
            {
                Stretch = 0, Gap = 16, Align = Align.Center, Pack = Align.Center,
                Children = [_emblemIcon, _txtArenaName],
            }],
        };
        Members = [.. _icons.Select(icon => new Panel { Width = icon.Width, Height = icon.Height, Children = [icon] })];
        Children =
        [
            Sky, Title,
            new Column
            {
                Y = -66, Gap = 24, Align = Align.Center,
                Children = [.. Members.Chunk(InRow).Select(row => new Row { Gap = 24, Children = row })],
            },
        ];
    }

    internal FestiveSky Sky { get; } = new(Inks.Sky);

    internal Panel Title { get; }

    /// <summary>They stand still in their places; what is on them moves.</summary>
    internal Panel[] Members { get; }

    public void Init(InitParam param, TimelinePlayer director)
    {
        var group = RivalManager.ArenaOrLowest;
        // Without the emblem resource the picture is cleared and the rest of the page is still
        // filled.
        _emblemIcon.Sprite = RivalEmblemResource.Exists ? RivalEmblemResource.Instance.GetFull(group) : null;
        _txtArenaName.Text = RivalUtil.GetArenaNameEnglish(group);
        var (shown, player) = (0, 0);
        for (var i = 0; i < _icons.Length; i++)
        {
            // An entry without a positive user id counts as an empty place. GiveMotions serves the
            // places from 0 to shown - 1, so empty entries have to come after the used ones.
            var isUsed = i < param.Icons.Count && param.Icons[i].UserId > 0;
            _icons[i].Hide(!isUsed);
            if (!isUsed)
                continue;

            _icons[i].UpdateIcon(param.Icons[i]);
            shown++;
            if (param.Icons[i].IsPlayer)
                player = i;
        }

        GiveMotions(director, shown, player);
    }

    /// <summary>The player's own face comes and goes differently. The tracks stand in the order of their numbers.</summary>
    private void GiveMotions(TimelinePlayer director, int shown, int player)
    {
        var place = 0;
        // A director without a timeline gives no tracks, and the method ends without doing
        // anything.
        foreach (var track in director.Timeline?.Outputs ?? [])
        {
            // Places count from 0 and track names from 01: place 0 waits for Start_Other01, place
            // 9 for Start_Other10. Tracks with other names are passed over. The search does not
            // turn back, so a number that is missing or out of order keeps the later ones from
            // being found.
            if (track.Name != string.Create(CultureInfo.InvariantCulture, $"Start_Other{place + 1:D2}"))
                continue;

            foreach (var clip in track.Clips.OfType<AnimationClip>())
            {
                // Clips are told apart by name; one that is neither Change nor Out keeps the
                // motion it has.
                clip.Motion = clip.Name switch
                {
                    Change => place == player ? _playerItemChange : _otherItemChange,
                    Out => place == player ? _playerItemOut : _otherItemOut,
                    _ => clip.Motion,
                };
            }

            // With seven members shown the work ends after Start_Other07, and later tracks keep
            // their motions.
            if (++place >= shown)
                return;
        }
    }

    /// <param name="Icons">The members, by their places in the league.</param>
    public readonly record struct InitParam(IReadOnlyList<RivalPlayerIcon.InitParam> Icons);
}
