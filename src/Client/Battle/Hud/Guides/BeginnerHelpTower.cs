namespace Qel.Client.App;

/// <summary>A hint that never shows.</summary>
public class BeginnerHelpTowerBase : QelBehaviour
{
    /// <summary>The battle has jumped by so many seconds.</summary>
    public virtual void ResetBattleObject(float dt) { }

    public virtual void Play() { }
}

/// <summary>A tower of the own side calls for help.</summary>
public sealed class BeginnerHelpTower : BeginnerHelpTowerBase
{
    private readonly GuideBalloon _balloon = new(
        new Image(Art.IconHeart) { Width = 38, Height = 38 },
        new Label("!") { Font = Fonts.Title, Color = Inks.Berry });

    public BeginnerHelpTower() => _balloon.SceneObject.SetParent(SceneObject);

    public override void Play() => _balloon.Play();

    public override void ResetBattleObject(float dt) => _balloon.Advance(dt);
}
