// What all canvas shaders share: properties, and the work at each corner. A colour to add comes in a corner's normal.
uniform mat4 world;
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1.0);
uniform float _SrcBlend = 5.0;
uniform float _DstBlend = 10.0;
uniform float _BlendOp = 0.0;

VARYING vec2 uv;
VARYING vec2 uv1;
VARYING vec4 tint;
VARYING vec3 extra;
VARYING vec3 worldPlace;

const vec3 grey = vec3(0.299, 0.587, 0.114);

#ifdef VERTEX
void main()
{
    uv = aUv0;
    uv1 = aUv1;
    tint = aColor;
    extra = aNormal;
    vec4 position = world * vec4(aPosition, 1.0);
    worldPlace = position.xyz;
    gl_Position = toScreen * position;
}
#endif
