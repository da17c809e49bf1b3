/*
 * Lists the sheets of SoundSheets as buttons and plays them through two sources, one for music and
 * one for effects and voices, so that each has its own volume. Build puts both sources into the
 * scene beside the canvas, and the callbacks made by Layout keep the page object in use. A press
 * adds the cue sheet, starts a cue and removes the sheet within the same call. Sliders act on the
 * sources, or on the latest music playback.
 */
using Qel.Client;
using Qel.Content.Sound;
using Qel.Engine;

namespace Qel.Game;

/// <summary>All music on the left, all effects and voices on the right, and below how they are played.</summary>
internal sealed class SoundPage
{
    private static readonly Font _font = new(Typefaces.Body, 17) { Color = Color.Rgb(0x3A2154) };

    private readonly CueSource _music = new();
    private readonly CueSource _effects = new();
    /// <summary>
    /// The last turn taken by each sheet, by name; a sheet not yet played has no entry.
    /// </summary>
    private readonly Dictionary<string, int> _turns = [];
    /// <summary>
    /// The latest music started, null until the first; the nearness slider acts on it.
    /// </summary>
    private CuePlayback? _playing;

    public static IEnumerable<SceneObject> Build()
    {
        var page = new SoundPage();
        return [page._music.SceneObject, page._effects.SceneObject, page.Layout().SceneObject];
    }

    private Canvas Layout() => new()
    {
        Name = "Sound",
        Children =
        [
            new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 },
            new Column
            {
                Stretch = 24,
                Gap = 16,
                Children =
                [
                    new Row
                    {
                        Gap = 16,
                        Grow = 1,
                        Children =
                        [
                            List(columns: 1, PlayMusic, "Audio/Bgm/*.acb"),
                            List(columns: 3, PlayEffect, "Audio/Voice/*.acb", "Audio/Se/*.acb"),
                        ],
                    },
                    Controls(),
                ],
            },
        ],
    };

    private static ScrollView List(int columns, Action<string, string> play, params string[] patterns) => new()
    {
        Width = columns * 300 + 12,
        Content = new Grid
        {
            Columns = columns,
            CellSize = new(290, 40),
            Spacing = new(8),
            Padding = 6,
            Children =
            [
                .. from recipe in SoundSheets.All
                   where patterns.Contains(recipe.Pattern)
                   from name in recipe.Values
                   select Choice(name, () => play(name, recipe.Pattern.Replace("*", name, StringComparison.Ordinal))),
            ],
        },
    };

    private static Button Choice(string text, Action onClick) => new(onClick)
    {
        Back = Art.ButtonMilk,
        Tints = ControlTints.Usual,
        Children = [new Label(text) { Font = _font, Alignment = Anchor.MiddleCenter, Stretch = 0 }],
    };

    /// <summary>
    /// Nearness goes to the playback held when the slider moves, and does nothing before any music
    /// has been played. Side turns 0 to 1 into an angle: 0 is the widest to one side, 0.5 the
    /// middle, 1 the widest to the other.
    /// </summary>
    private Row Controls() => new()
    {
        Height = 44,
        Gap = 24,
        Align = Align.Center,
        Children =
        [
            .. Setting("music", 1, volume => _music.Volume = volume),
            .. Setting("nearness", 1, nearness => _playing?.SetControl(0, nearness)),
            .. Setting("effects", 1, volume => _effects.Volume = volume),
            .. Setting("side", 0.5f, side => _effects.PanAngle = (side * 2 - 1) * CueSource.WidestAngle),
            new Button(_music.Stop)
            {
                Width = 90, Back = Art.ButtonSky,
                Children = [new Label("stop") { Font = _font, Alignment = Anchor.MiddleCenter, Stretch = 0 }],
            },
        ],
    };

    /// <summary>
    /// Returns label and slider as two loose elements, which the caller spreads into its row, so
    /// the row's gap also falls between them.
    /// </summary>
    private static Element[] Setting(string name, float value, Action<float> change) =>
    [
        new Label(name) { Font = _font },
        new Slider
        {
            Width = 130,
            Height = 28,
            Value = value,
            OnChange = change,
            Back = Art.Groove,
            Fill = new Image(Art.GaugeLeaf),
            Handle = new Image(Art.Pebble) { Width = 34, Height = 34, IsTarget = true },
        },
    ];

    private void PlayMusic(string name, string path)
    {
        // The path of the .awb is derived from that of the .acb, so both must lie side by side
        // under one name.
        CueSheets.Add(name, path, path.Replace(".acb", ".awb", StringComparison.Ordinal));
        // Stops the last piece first, so that two do not sound together.
        _music.Stop();
        // The sheet's name is used as the cue's name, so a music sheet needs a cue called like
        // itself.
        _playing = _music.Play(name);
        CueSheets.Remove(name);
    }

    /// <summary>The cues of a sheet take turns.</summary>
    private void PlayEffect(string name, string path)
    {
        // With no sheet there is nothing to play or remove, and the turn does not advance.
        if (CueSheets.Add(name, path) is not { } sheet)
            return;

        // An unknown name counts as -1, so the first press gives turn 0. In a sheet of three cues,
        // turns 0, 1, 2, 3 play cues 0, 1, 2, 0. The turn itself keeps growing; only the index
        // wraps. A sheet must hold at least one cue, as a remainder by zero throws.
        var turn = _turns[name] = _turns.GetValueOrDefault(name, -1) + 1;
        _effects.Play(sheet.Cues[turn % sheet.Cues.Count].Name);
        CueSheets.Remove(name);
    }
}
