/*
 * Lays out one canvas of sample labels on a plain background, to judge by eye how text is drawn.
 * Two fonts are made first, and the labels use them directly or as altered copies. The two long
 * texts have a fixed width and wrap; the others have neither.
 */
using Qel.Engine;

namespace Qel.Game;

/// <summary>Texts in both languages, with tags, outlines, wrapping and fitting.</summary>
internal static class TextPage
{
    public static IEnumerable<SceneObject> Build()
    {
        // Copies made using "with" leave this font unchanged. Outline is a value of its own beside
        // Size, so the copies at 17 and 90 set both; the small one also drops the shadow.
        var title = new Font(Typefaces.Heading, 48)
        {
            Outline = 5, OutlineColor = Color.Rgb(0x3A2154), Shadow = new(0, -3), ShadowColor = Color.Rgb(0x3A2154),
        };
        var body = new Font(Typefaces.Body, 23) { Color = Color.Rgb(0x3A2154) };
        yield return new Canvas
        {
            Children =
            [
                new Image(Color.Rgb(0xFFF8EA)) { Stretch = 0 },
                new Column
                {
                    Stretch = 40, Gap = 16, Align = Align.Start,
                    Children =
                    [
                        new Label("勝利! Victory 1,234") { Font = title },
                        new Label("「吾輩は猫である。名前はまだ無い。どこで生れたかとんと見当がつかぬ。」<color=red>何でも</color>薄暗いじめじめした所で<size=34>ニャーニャー</size>泣いていた事だけは<i>記憶している</i>。") { Font = body, Width = 620, Wraps = true },
                        new Label("The quick brown fox jumps over the lazy dog, and then it takes a long rest under the apple tree.") { Font = body, Width = 420, Wraps = true },
                        new Label("小さい文字も読めるか? Lv.45 こうげき力+120%") { Font = body with { Size = 15 } },
                        new Label("小さい文字も読めるか? Lv.45 こうげき力+120%") { Font = title with { Size = 17, Outline = 2.4f, Shadow = default } },
                        new Label("鬱鷹龍髙﨑①㈱♪★~ー…") { Font = title with { Size = 90, Outline = 10 } },
                    ],
                },
            ],
        }.SceneObject;
    }
}
