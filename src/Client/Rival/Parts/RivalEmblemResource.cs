/*
 * Keeps one set of four sprites for each size; the method called picks the set and the group
 * passed picks the sprite. It is reached through Instance, and RivalEmblem checks Exists before it
 * does so.
 */
namespace Qel.Client.App;

/// <summary>The emblems of the four arenas in three sizes.</summary>
public sealed class RivalEmblemResource : SingletonBehaviour<RivalEmblemResource>
{
    private readonly TextureSet _fullTextures = new(Art.ArenaKing, Art.ArenaQueen, Art.ArenaRook, Art.ArenaBishop);
    private readonly TextureSet _smallTextures = new(Art.ArenaKingSmall, Art.ArenaQueenSmall, Art.ArenaRookSmall, Art.ArenaBishopSmall);
    private readonly TextureSet _baseTextures = new(Art.ArenaKingBase, Art.ArenaQueenBase, Art.ArenaRookBase, Art.ArenaBishopBase);

    /// <summary>Null for a group that doesn't exist.</summary>
    public Sprite? GetFull(MstRivalGroupEnum group) => _fullTextures.Of(group);

    /// <inheritdoc cref="GetFull"/>
    public Sprite? GetSmall(MstRivalGroupEnum group) => _smallTextures.Of(group);

    /// <inheritdoc cref="GetFull"/>
    public Sprite? GetBase(MstRivalGroupEnum group) => _baseTextures.Of(group);

    /// <summary>
    /// The sprites are passed by position and share one type, so a swapped pair would compile and
    /// show the wrong arena. The order is King, Queen, Rook, Bishop.
    /// </summary>
    private sealed record TextureSet(Sprite King, Sprite Queen, Sprite Rook, Sprite Bishop)
    {
        /// <summary>
        /// GROUP_ROOK gives the third sprite. Any value outside the four gives null, which callers
        /// have to handle.
        /// </summary>
        public Sprite? Of(MstRivalGroupEnum group) => group switch
        {
            MstRivalGroupEnum.GROUP_KING => King,
            MstRivalGroupEnum.GROUP_QUEEN => Queen,
            MstRivalGroupEnum.GROUP_ROOK => Rook,
            MstRivalGroupEnum.GROUP_BISHOP => Bishop,
            _ => null,
        };
    }
}
