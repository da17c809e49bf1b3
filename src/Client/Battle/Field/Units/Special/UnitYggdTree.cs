/*
 * Shows the base class's omen and gift with effects picked by side from two arrays. Both arrays
 * keep the same order, so Show can use one index for either. ShowOmen sets its own clip, while for
 * a gift the base has already set one before it calls ShowGift.
 */
namespace Qel.Client.App;

/// <summary>Its MP is announced in the colours of its side.</summary>
public sealed class UnitYggdTree : UnitMpGiver
{
    private const float EffectSeconds = 4;

    private static readonly string[] _signs = ["be_YggdTree_Sign_a", "be_YggdTree_Sign_b"];
    private static readonly string[] _sallies = ["be_YggdTree_Sally_a", "be_YggdTree_Sally_b"];

    public static void SetPreLoadList(ICollection<string> list)
    {
        foreach (var name in _signs.Concat(_sallies))
            BattleEffect.AddPath(list, name);
    }

    protected override void ShowOmen()
    {
        SetAnimation(UnitAnimation.AnimationType.Sign);
        Show(_signs);
    }

    protected override void ShowGift(int mp)
    {
        if (UnitMpManager.Exists)
            UnitMpManager.Instance.CreateUnitMp(GetScreenPosition3(), Teamtype, mp, isUpdatePos: true);
        Show(_sallies);
    }

    private void Show(string[] bySide)
    {
        // The choice goes by colour id, not by Teamtype: the enemy colour takes entry 1, any other
        // entry 0.
        var name = bySide[GetColorId() == GameManager.EnemyColor ? 1 : 0];
        if (BattleEffectManager.Exists)
            BattleEffectManager.Instance.CreateEffect(name, SceneObject, Vector3.Zero, StartScale, Playertype, EffectSeconds);
    }
}
