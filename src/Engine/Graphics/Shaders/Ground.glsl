// A picture lying in the scene, such as the field's ground. It can receive the shadows of a shadow camera.
uniform vec4 joints[3];
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0); // scale and offset of the picture
uniform vec4 _Color = vec4(1.0);
uniform sampler2D _ShadowMap;
uniform float _ShadowAlpha = 0.0;
uniform mat4 _ShadowMatrix; // from the world to the map, 0..1

VARYING vec2 uv;
VARYING vec3 place;
#ifdef PAINTED
VARYING vec3 tint;
#endif

#ifdef VERTEX
void main()
{
    vec4 local = vec4(aPosition, 1.0);
    place = vec3(dot(joints[0], local), dot(joints[1], local), dot(joints[2], local));
    uv = aUv0 * _MainTex_ST.xy + _MainTex_ST.zw;
    gl_Position = toScreen * vec4(place, 1.0);
#ifdef PAINTED
    tint = aColor.rgb;
#endif
}
#else
void main()
{
    vec3 color = texture(_MainTex, uv).rgb * _Color.rgb;
#ifdef PAINTED
    color *= tint;
#endif
#ifdef HAS_ShadowMap
    vec4 shadow = texture(_ShadowMap, (_ShadowMatrix * vec4(place, 1.0)).xy);
    color = mix(color, shadow.rgb, shadow.a * _ShadowAlpha);
#endif
    result = vec4(color, 1.0);
}
#endif
