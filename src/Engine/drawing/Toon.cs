namespace Brinecast.Engine;

/// <summary>
/// The one light for all models: two soft steps, cool shade, pale rim, small highlight. It comes from the camera's side, so that no
/// face is ever dark. Below the water's surface things fade to its colour and the light dances on them.
/// </summary>
public static class Toon
{
    const string UnderWater = """
        if (world.y < 0.0) {
            s += texture(texture1, world.xz * 0.16 + world.y * vec2(0.07, 0.10)).r * max(n.y + 0.55, 0.0) * dance * light.rgb;
            s = mix(s * vec3(0.90, 1.0, 1.04), sea.rgb, sea.a);
        }
        """;

    static string Fragment(bool gloss, bool textured, bool wet) => $$"""
        in vec3 normal; in vec3 colour; in vec2 uv; in vec3 world; in vec2 air; in vec4 sea; in float dance; out vec4 frag;
        uniform sampler2D texture0, texture1; uniform vec4 eye, time, lamp, glint, colDiffuse, light, shade, haze, lantern;
        void main() {
            vec4 c = vec4(colour, 1.0){{(textured ? " * texture(texture0, uv)" : "")}};
            vec3 v = normalize(eye.xyz - world);
            vec3 n = normalize(normal); n.xz = dot(n, v) < -0.15 ? -n.xz : n.xz;    // sheets are lit on both sides
            // Two ramps make the two soft steps: they are cheaper than smoothstep.
            float d = dot(n, lamp.xyz), t = clamp(d * 2.9 + 0.32, 0.0, 1.0) * 0.6 + clamp(d * 1.35 - 0.17, 0.0, 1.0) * 0.4;
            vec3 s = c.rgb * mix(mix(shade.rgb, light.rgb, t), lantern.rgb * (0.7 + 0.3 * t), air.y);
            float rim = 1.0 - max(dot(n, v), 0.0); rim *= rim * rim;
            s += rim * vec3(0.20, 0.28, 0.34) * clamp(0.5 + 0.8 * n.y, 0.3, 1.0);
            {{(gloss ? "s += clamp(dot(n, glint.xyz) * 22.0 - 20.5, 0.0, 1.0) * 0.30;" : "")}}
            s = mix(s, haze.rgb, air.x);
            {{(wet ? UnderWater : "")}}
            frag = vec4(s, c.a) * colDiffuse;
        }
        """;

    /// <summary>
    /// The light on shapes that the shader bends. The GLSL text in move changes a corner's place p and its normal n. It may also slide its
    /// texture, and may use motion and time. Loose, from 0 to 1, is the alpha of the corner's colour: it says how freely that part moves, as
    /// fins and leaves do. Say whether the shape is textured, as it takes long to read a texture. Something that swims is lit as in the water
    /// even where one only looks down into it from above.
    /// </summary>
    public static Shading Moving(string move, bool gloss = true, bool textured = false, bool swims = false, string declare = "") => new($$"""
        {{declare}}
        in vec3 vertexPosition; in vec3 vertexNormal; in vec4 vertexColor; in vec2 vertexTexCoord;
        uniform mat4 mvp; uniform mat4 matModel; uniform vec4 motion, time, eye, haze, lantern, water, shallows;
        out vec3 normal; out vec3 colour; out vec2 uv; out vec3 world;
        out vec2 air;              // how much haze lies before the corner, and how much of the viewer's lantern reaches it
        out vec4 sea;              // the water's colour, and how much of it lies before the corner
        out float dance;           // how strongly light dances on the corner
        vec2 slide = vec2(0.0);
        void move(inout vec3 p, inout vec3 n, float loose) { {{move}} }
        void main() {
            vec3 p = vertexPosition, n = vertexNormal;
            move(p, n, vertexColor.a);
            normal = mat3(matModel) * n; colour = vertexColor.rgb; uv = vertexTexCoord + slide;
            world = (matModel * vec4(p, 1.0)).xyz; gl_Position = mvp * vec4(p, 1.0);
            float far = distance(world, eye.xyz);
            air = vec2(haze.a * smoothstep(24.0, 230.0, far), lantern.a * (1.0 - smoothstep(5.0, 17.0, far)));
            // How much of the way to the eye lies in the water.
            float deep = clamp(-world.y / max(max(eye.y - world.y, -world.y), 0.001), 0.0, 1.0) * far;
            vec3 tone = mix(mix(shallows.rgb, vec3(1.0), 0.12), water.rgb * 0.9, smoothstep(0.0, 0.42, (eye.y - world.y) / far));
            sea = vec4(tone, smoothstep(4.0, 20.0, deep * water.a));
            dance = 0.44 * (1.0 - smoothstep(5.0, 16.0, deep));
        }
        """, Fragment(gloss, textured, wet: true), swims ? null : Fragment(gloss, textured, wet: false));

    public static readonly Shading Still = Moving("");

    const string Bones = "in vec4 vertexBoneIds; in vec4 vertexBoneWeights; uniform mat4 boneMatrices[32];";
    const string Bend = """
        mat4 bone = vertexBoneWeights.x * boneMatrices[int(vertexBoneIds.x)]
            + vertexBoneWeights.y * boneMatrices[int(vertexBoneIds.y)]
            + vertexBoneWeights.z * boneMatrices[int(vertexBoneIds.z)];
        p = (bone * vec4(p, 1.0)).xyz; n = mat3(bone) * n;
        """;

    /// <summary>For shapes with a skin: bodies, and clothes, which don't shine.</summary>
    public static readonly Shading Bending = Moving(Bend, declare: Bones), Clothes = Moving(Bend, gloss: false, textured: true, declare: Bones);

    /// <summary>Without the highlight that makes things look like polished toys: for ground and rock.</summary>
    public static readonly Shading Matte = Moving("", gloss: false);
}
