/*
 * Checks that colour exchangers paint images by index and that colours, sprites and materials are
 * found by name or place. The images of the first test keep their colours from call to call, so
 * the order of the calls matters. Nothing here waits for a frame: results are read straight after
 * the calls.
 */
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests.Render;

public sealed class ColorTests : World
{
    private static readonly Color _on = new(1, 0, 0), _off = new(0, 1, 0), _ban = new(0, 0, 1);

    [Fact]
    public void Tabs_show_which_one_is_chosen_and_leave_banned_ones_alone()
    {
        var images = Enumerable.Range(0, 3).Select(_ => new Image()).ToArray();
        // The query is lazy and runs once, in the spread below; a second pass would wrap the same
        // images in new exchangers.
        var colors = images.Select(
            image => new ColorExchangeImage(image) { EnableColor = _on, DisableColor = _off, BanColor = _ban });
        var tabs = new ColorExchangeBundle([.. colors.Select(color => new[] { color })]);
        tabs.ChangeColor(1);
        Assert.Equal([_off, _on, _off], images.Select(image => image.Color));
        // Bans the third tab. Choosing the first one then turns the second off but leaves the ban
        // colour, and index 5 meets no tab.
        tabs.ChangeColor(2, enable: true, ban: true);
        tabs.ChangeColor(0);
        tabs.ChangeColor(5, enable: true); // there is none
        Assert.Equal([_on, _off, _ban], images.Select(image => image.Color));

        new ColorExchangeSerial([_ban, _on], images).ChangeColor(0);
        Assert.All(images, image => Assert.Equal(_ban, image.Color));
    }

    [Fact]
    public void What_has_no_name_is_white_or_missing()
    {
        var colors = Place(new ColorManager { Containers = new(("Costs", new(("One", _on), ("One", _off)))) });
        // Two entries share a name: the name finds the first, and the second is reached by its
        // index.
        Assert.Equal((_on, _off), (colors.GetColor("Costs", "One"), colors.GetColor("Costs", 1)));
        Assert.Equal(
            (Color.White, Color.White, Color.White),
            (colors.GetColor("Costs", 2), colors.GetColor("Costs", "Two"), colors.GetColor("Gems", 0)));

        var sprite = new Sprite(Texture.White, default) { Name = "b" };
        var sprites = new SpriteContainer(sprite);
        Assert.Same(sprite, sprites.GetSprite("b"));
        Assert.False(sprites.TryGetSprite("B", out _));
        Assert.False(new MaterialContainer(new Material("Flat") { Name = "Gold" }).IsContain("Silver"));
    }
}
